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

/** The date with its minute of the day raised to a multiple of `step`. */
export function roundUpDateTime(date: DateValue, step: number) {
  const known = day(date);
  return known
    .startOf('day')
    .minute(roundUp(known.hour() * 60 + known.minute(), step))
    .toDate();
}

/** The next quarter hour; a time on a quarter goes to the one after. */
export function getNextQuarterHour(date: DateValue) {
  const known = day(date);
  return known.isValid()
    ? known
        .startOf('hour')
        .add((Math.floor(known.minute() / 15) + 1) * 15, 'minute')
        .toDate()
    : null;
}

/** The start of the next hour. */
export const roundUpMinutes = (date: DateValue) => day(date).startOf('hour').add(1, 'hour').toDate();

/** Today or the next such day, at this time of day. Days are counted as slots do: 1 is Sunday, 7 Saturday. */
export function getNextDayOfWeek(recurringDay: number, now: DateValue = new Date()) {
  const today = day(now);
  return today.add((recurringDay - 1 - today.day() + 7) % 7, 'day').toDate();
}
