import { day, type DateValue } from './day';

const roundUp = (minutes: number, step: number) => Math.ceil(minutes / step) * step;

/**
 * A time such as "10:05", raised to a multiple of `step` minutes; the end of the day is "24:00". No screen uses it: they
 * round moments, by `roundUpDateTime`.
 */
export function roundUpTime(time: string, step: number) {
  const [hours, minutes] = time.split(':').map(Number);
  const rounded = roundUp(hours * 60 + minutes, step);
  return [Math.floor(rounded / 60), rounded % 60].map(part => String(part).padStart(2, '0')).join(':');
}

const MINUTE = 60_000;

/**
 * So many minutes after the beginning of this minute. When clocks go back an hour comes twice, and whoever sets its minutes
 * lands in the first one.
 */
export const minutesAfter = (date: DateValue, minutes: number) =>
  new Date((Math.floor(day(date).valueOf() / MINUTE) + minutes) * MINUTE);

/** The date with its minute of the day raised to a multiple of `step`. */
export function roundUpDateTime(date: DateValue, step: number) {
  const known = day(date);
  const minute = known.hour() * 60 + known.minute();
  return minutesAfter(known, roundUp(minute, step) - minute);
}

/** The next quarter hour; a time on a quarter goes to the one after. */
export function getNextQuarterHour(date: DateValue) {
  const known = day(date);
  return known.isValid() ? minutesAfter(known, 15 - (known.minute() % 15)) : null;
}

/** The start of the next hour. */
export const roundUpMinutes = (date: DateValue) => minutesAfter(date, 60 - day(date).minute());

/** Today or the next such day, at this time of day. Days are counted as slots do: 1 is Sunday, 7 Saturday. */
export function getNextDayOfWeek(recurringDay: number, now: Date) {
  const today = day(now);
  return today.add((recurringDay - 1 - today.day() + 7) % 7, 'day').toDate();
}
