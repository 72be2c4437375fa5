import { day, type DateValue } from '@/utils/time/day';
import { timesOf, type Window } from './freeTimes';

/** The next time of a window that opens again and again, or null after its last one. One that has begun still counts with `mayHaveBegun`. */
export function getFirstAvailableSlot(window: Window, { mayHaveBegun = false } = {}, now: DateValue = new Date()) {
  const next = timesOf(window).find(({ start, end }) => !day(mayHaveBegun ? end : start).isBefore(day(now)));
  return next ? { startTime: next.start, endTime: next.end } : null;
}
