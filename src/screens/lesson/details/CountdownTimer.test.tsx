import { act, screen } from '@testing-library/react';
import { CountdownTimer } from './CountdownTimer';
import { renderInApp } from '@dev/renderInApp';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const shown = () => screen.getByRole('timer').getAttribute('aria-label');

test('counts down to zero and tells once that it is over', () => {
  jest.useFakeTimers({ now: 0 });
  const end = jest.fn();
  const { rerender } = renderInApp(<CountdownTimer timestamp={90_061_000} onCountdownEnd={end} />);
  expect(shown()).toBe('1 Days, 1 Hours, 1 Minutes, 1 Seconds');

  rerender(<CountdownTimer timestamp={2500} onCountdownEnd={end} />);
  act(() => jest.advanceTimersByTime(2000));
  expect([shown(), end.mock.calls.length]).toEqual(['0 Days, 0 Hours, 0 Minutes, 0 Seconds', 0]);
  act(() => jest.advanceTimersByTime(60_000));
  expect([shown(), end.mock.calls.length]).toEqual(['0 Days, 0 Hours, 0 Minutes, 0 Seconds', 1]);
});
