import { fireEvent, render, screen } from '@testing-library/react';
import { Wheel } from './Wheel';

test('the value that is touched is chosen, and none that the wheel passes on its way', () => {
  const onChange = jest.fn();
  // Browsers turn it, this one doesn't: it tells where it would be.
  render(<Wheel label="Years" items={[1, 2, 3, 4, 5]} index={0} onChange={onChange} />);
  const wheel = screen.getByRole('radiogroup').lastElementChild as Element;
  fireEvent.click(screen.getByRole('radio', { name: '4' }));
  for (const scrollTop of [44, 88]) fireEvent.scroll(wheel, { target: { scrollTop } });
  expect(onChange.mock.calls).toEqual([[3]]);
});
