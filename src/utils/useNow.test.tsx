import { act, renderHook } from '@testing-library/react';
import { useNow } from './useNow';

test('the time moves on by itself, and at once when the app comes back to the front', () => {
  jest.useFakeTimers({ now: 0 });
  const { result } = renderHook(() => useNow());
  act(() => jest.advanceTimersByTime(60_000));
  expect(result.current).toEqual(new Date(60_000));

  jest.setSystemTime(3_600_000);
  for (const state of ['hidden', 'visible'] as const) {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  }
  expect(result.current).toEqual(new Date(3_600_000));
});
