import { render } from '@testing-library/react';
import { Entry } from './Entry';

test('an entry that can’t be drawn is left out until there is another in its place', () => {
  jest.spyOn(console, 'error').mockImplementation();
  const list = (names: (string | null)[]) =>
    names.map((name, place) => <Entry key={place} of={name} draw={() => `${name!.toUpperCase()} `} />);
  const { container, rerender } = render(list(['mia', null, 'tom']));
  expect(container.textContent).toBe('MIA TOM ');
  rerender(list(['mia', 'ben', null]));
  expect(container.textContent).toBe('MIA BEN ');
});
