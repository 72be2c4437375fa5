import { useState } from 'react';
import { act, fireEvent, screen } from '@testing-library/react';
import { renderInApp } from '@dev/renderInApp';
import { PriceTextInput } from './PriceTextInput';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

/** Types into a field that holds amounts from 10 on, leaves it, and tells each value that its form has had since. */
function leave(typed: string) {
  const values: string[] = [];
  const Owner = () => {
    const [value, setValue] = useState('15.00');
    const change = (next: string) => {
      values.push(next);
      setValue(next);
    };
    return <PriceTextInput value={value} onChange={change} min={10} />;
  };
  renderInApp(<Owner />);
  const field = screen.getByRole('textbox');
  if (typed !== '15.00') fireEvent.change(field, { target: { value: typed } });
  values.length = 0;
  fireEvent.blur(field);
  return { field, values };
}

beforeEach(() => jest.useFakeTimers());

test.each([
  ['what stands there already is no change', '15.00', [], []],
  ['what reads the same changes at once', '20', ['20.00'], ['20.00']],
  ['another amount is seen before a button can send it', '5', [], ['10.00']],
])('a field that is left: %s', (_, typed, atOnce, later) => {
  const { values } = leave(typed);
  expect(values).toEqual(atOnce);
  act(() => jest.advanceTimersByTime(300));
  expect(values).toEqual(later);
});

test('who types on keeps what was typed', () => {
  const { field, values } = leave('5');
  fireEvent.change(field, { target: { value: '50' } });
  act(() => jest.advanceTimersByTime(300));
  expect(values).toEqual(['50']);
});
