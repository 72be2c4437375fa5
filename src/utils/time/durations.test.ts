import {
  dateHasPassed,
  formatDuration,
  formatSecondsToNow,
  getLessonTimerString,
  getSecondsToDate,
  isPastNHourFromNow,
  millisToMinutesAndSeconds,
} from './durations';

const now = new Date(2026, 2, 5, 20, 7);
const after = (seconds: number) => new Date(now.getTime() + seconds * 1000);

test('durations are shown as clocks', () => {
  expect([59.9, 3600, 3725, 0, undefined, NaN].map(formatDuration)).toEqual([
    '00:59',
    '00:00',
    '02:05',
    '00:00',
    '00:00',
    '00:00',
  ]);
  expect([5000, 61_000, 59_700].map(millisToMinutesAndSeconds)).toEqual(['0:05', '1:01', '1:00']);
  expect(formatSecondsToNow(2 * 86400 + 3 * 3600 + 4 * 60 + 5.5)).toEqual({
    days: 2,
    hours: 3,
    minutes: 4,
    seconds: 5,
  });
});

test("a lesson's clock runs from before its start", () => {
  expect([after(-65), after(65), after(-360_000), null].map(start => getLessonTimerString(start, now))).toEqual([
    ' 00:01:05',
    '- 00:01:05',
    ' 00:00:00',
    null,
  ]);
});

test('what lies behind is told from what lies ahead', () => {
  expect([after(-1), now, after(1), null].map(date => dateHasPassed(date, now))).toEqual([true, false, false, false]);
  expect([after(-1.5), after(90), null].map(date => getSecondsToDate(date, now))).toEqual([-1, 90, null]);
  expect([after(-25 * 3600 + 1), after(-25 * 3600), after(60)].map(date => isPastNHourFromNow(date, 24, now))).toEqual([
    true,
    false,
    true,
  ]);
});
