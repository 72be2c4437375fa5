import { act } from '@testing-library/react';
import { renderInApp } from '@dev/renderInApp';
import { BegunLesson } from './BegunLesson';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

test('a page that is left open asks at the end of the lesson what has become of it, also when there was no answer', async () => {
  jest.useFakeTimers({ now: new Date('2026-03-05T14:00:00') });
  jest.spyOn(console, 'warn').mockImplementation();
  const renew = jest.fn(() => Promise.reject(new Error('offline')));
  renderInApp(
    <BegunLesson
      text=""
      people={[]}
      start_date_time="2026-03-05T14:00:00"
      end_date_time="2026-03-05T14:30:00"
      enter={() => {}}
      invitation={{ title: '' }}
      onRefresh={renew}
    >
      {null}
    </BegunLesson>,
  );
  const asked = async (minutes: number) => {
    await act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
    return renew.mock.calls.length;
  };
  expect(await asked(29.9)).toBe(0);
  expect(await asked(0.1)).toBe(1);
  expect(await asked(1)).toBe(2);
});
