import { moveTo } from './moveTo';
import { getNextDayOfWeek, getNextQuarterHour, roundUpDateTime, roundUpMinutes, roundUpTime } from './slotTimes';

const at = (hour: number, minute = 0, second = 0, day = 5) => new Date(2026, 2, day, hour, minute, second);

test.each([
  ['10:05', 15, '10:15'],
  ['10:15', 15, '10:15'],
  ['23:50', 15, '24:00'],
  ['00:01', 5, '00:05'],
])('%s in steps of %d minutes is %s', (time, step, rounded) => {
  expect(roundUpTime(time, step)).toBe(rounded);
});

test.each([
  [at(10, 0), at(10, 0), at(10, 15), at(11)],
  [at(10, 14, 59), at(10, 15), at(10, 15), at(11)],
  [at(10, 15, 30), at(10, 15), at(10, 30), at(11)],
  [at(23, 56), at(0, 0, 0, 6), at(0, 0, 0, 6), at(0, 0, 0, 6)],
])('%s is raised to five minutes, a quarter and an hour', (date, fiveMinutes, quarter, hour) => {
  expect([roundUpDateTime(date, 5), getNextQuarterHour(date), roundUpMinutes(date)]).toEqual([
    fiveMinutes,
    quarter,
    hour,
  ]);
});

test('in the hour that comes twice when clocks go back, the second one stays the second', () => {
  moveTo('Australia/Melbourne');
  const second = new Date('2026-04-04T16:40:30Z');
  const raised = [roundUpDateTime(second, 5), getNextQuarterHour(second), roundUpMinutes(second)];
  expect(raised.map(date => date?.toISOString().slice(11, 16))).toEqual(['16:40', '16:45', '17:00']);
});

// 5 March 2026 is a Thursday, day 5 of a slot's week.
test.each([
  [5, 5],
  [6, 6],
  [7, 7],
  [1, 8],
  [4, 11],
])('the next day %d of the week is the %dth', (day, date) => {
  expect(getNextDayOfWeek(day, at(10))).toEqual(at(10, 0, 0, date));
});
