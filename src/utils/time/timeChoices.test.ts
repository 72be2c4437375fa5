import { getDurationChoices, getTimeChoices, keepToEarliest } from './timeChoices';

const at = (hour: number, minute = 0, second = 0, day = 5) => new Date(2026, 2, day, hour, minute, second);
const now = at(13, 20);
const show = (times: Date[]) => times.map(time => `${time.getDate()} ${time.toTimeString().slice(0, 5)}`);

test.each([
  ['an earlier time is raised', at(9, 5), at(9, 30), at(9, 30)],
  ['the minimum itself stays, without its seconds', at(9, 30, 40), at(9, 30, 50), at(9, 30)],
  ['the day of the minimum plays no part', at(9, 5), at(9, 30, 0, 20), at(9, 30)],
  ['a later time stays', at(8), at(7, 59, 0, 9), at(8)],
  ['without a minimum any time does', at(0, 1), null, at(0, 1)],
])('%s', (_, picked, earliest, kept) => expect(keepToEarliest(picked, earliest)).toEqual(kept));

test.each([
  ['quarters', { minTime: at(10, 5), maxTime: at(12) }, 8, '5 10:15', '5 12:00'],
  [
    'half hours start on a quarter',
    { minTime: at(10, 5), maxTime: at(12), minuteInterval: 30 },
    4,
    '5 10:15',
    '5 11:45',
  ],
  ['a range over midnight', { minTime: at(22), maxTime: at(1) }, 13, '5 22:00', '6 01:00'],
  ['the whole day', {}, 96, '5 00:00', '5 23:45'],
  ['the minimum as a time of today', { minTime: at(23, 0, 0, 1) }, 4, '5 23:00', '5 23:45'],
  [
    'the minimum as a moment of its own day',
    { minTime: at(23, 0, 0, 7), maxTime: at(23, 30, 0, 7), isBooking: true },
    3,
    '7 23:00',
    '7 23:30',
  ],
  ['no quarter left before the end', { minTime: at(10, 5), maxTime: at(10, 10) }, 0, undefined, undefined],
  ['no step', { minuteInterval: 0 }, 0, undefined, undefined],
])('times: %s', (_, range, count, first, last) => {
  const times = show(getTimeChoices(range, now));
  expect([times.length, times[0], times.at(-1)]).toEqual([count, first, last]);
});

test.each([
  [{ startTime: at(10), maxTime: at(12), minDuration: 30 }, [30, 45, 60, 90, 120]],
  [{ startTime: at(10), maxTime: at(10, 44), minDuration: 30 }, [30]],
  [{ startTime: at(10), maxTime: at(11), minDuration: 15, minuteInterval: 15 }, [15, 30, 45, 60]],
  [{ startTime: at(22, 45), minDuration: 60 }, [60]],
  [{ startTime: at(12), maxTime: at(11), minDuration: 30 }, []],
  [{ startTime: at(10), minDuration: 30, minuteInterval: 0 }, []],
  [{ minDuration: 30 }, []],
])('durations %#', (range, durations) => expect(getDurationChoices(range, now)).toEqual(durations));
