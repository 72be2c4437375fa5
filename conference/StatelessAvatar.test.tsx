/*
 * Checks which addresses the avatar loads as a photo, and what stands there instead.
 */
import { fireEvent, render } from '@testing-library/react';
import { StatelessAvatar } from './StatelessAvatar';

// Only the first and last word give a letter, so "Ana de la Cruz" becomes AC. A name of spaces
// leaves no text at all.
test.each([
  ['javascript:alert(1)', 'Mia Chen', 'MC'],
  ['file:///etc/passwd', 'Ana de la Cruz', 'AC'],
  ['', '王小明', '王'],
  ['', ' ', ''],
])('%s of %s is not fetched', (url, name, initials) => {
  const { container } = render(<StatelessAvatar url={url} name={name} />);
  expect(container.querySelector('img')).toBeNull();
  expect(container.textContent).toBe(initials);
});

test('a photo that fails gives way to the initials', () => {
  const { container } = render(<StatelessAvatar url="https://photos.example/mia.jpg" name="Mia" />);
  fireEvent.error(container.querySelector('img')!);
  expect(container.textContent).toBe('M');
});
