import { day, type DateValue } from './day';
import { fillArray } from '@/utils/lists';
import { roundUpDateTime } from './slotTimes';

/** The day of one date with the hour and minute of another. */
export function atTimeOf(date: DateValue, time: DateValue) {
  const known = day(time);
  return day(date).startOf('day').hour(known.hour()).minute(known.minute()).toDate();
}

/** The time to the minute, and at least the earliest time of day, whichever day that one belongs to. */
export function keepToEarliest(time: DateValue, earliest?: DateValue) {
  const picked = atTimeOf(time, time);
  const floor = earliest ? atTimeOf(time, earliest) : picked;
  return picked < floor ? floor : picked;
}

export type TimeRange = {
  minTime?: DateValue;
  maxTime?: DateValue;
  minuteInterval?: number;
  /** `minTime` is a moment of its own day; otherwise it is a time of today. */
  isBooking?: boolean;
};

/** The times from one to another, on the round minutes. A range that ends before it starts ends on the next day. */
export function getTimeChoices({ minTime, maxTime, minuteInterval = 15, isBooking = false }: TimeRange, now: Date) {
  if (minuteInterval <= 0) return [];
  const start = minTime ? day(isBooking ? minTime : atTimeOf(now, minTime)) : day(now).startOf('day');
  const end = maxTime ? day(maxTime) : day(now).endOf('day');
  const last = end.isBefore(start) ? end.add(1, 'day') : end;

  const times: Date[] = [];
  let time = day(roundUpDateTime(start, minuteInterval === 30 ? 15 : minuteInterval));
  for (; !time.isAfter(last); time = time.add(minuteInterval, 'minute')) times.push(time.toDate());
  return times;
}

export type DurationRange = {
  startTime?: DateValue;
  maxTime?: DateValue;
  minuteInterval?: number;
  minDuration: number;
};

/** The durations in minutes that end by `maxTime`. After half an hour three quarters are offered too. */
export function getDurationChoices({ startTime, maxTime, minuteInterval = 30, minDuration }: DurationRange, now: Date) {
  if (!startTime || minuteInterval <= 0) return [];
  const longest = (maxTime ? day(maxTime) : day(now).endOf('day')).diff(startTime, 'minute', true);
  const durations = fillArray(minDuration, longest, minuteInterval);
  const hasMore = durations.includes(30) && !durations.includes(45) && longest >= 45;
  return hasMore ? [...durations, 45].sort((a, b) => a - b) : durations;
}
