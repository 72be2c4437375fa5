import { day } from '@/utils/time/day';
import { freeTimes, type Slot, type Taken } from './freeTimes';

type Choice = { /** One that has begun still counts. */ mayHaveBegun?: boolean; taken?: Taken[] };

/** The next time of a window that opens again and again, as far as it isn't taken, or null after its last one. */
export function getFirstAvailableSlot(window: Slot, { mayHaveBegun = false, taken = [] }: Choice, now: Date) {
  const next = freeTimes([window], taken).find(({ start, end }) => !day(mayHaveBegun ? end : start).isBefore(day(now)));
  return next ? { startTime: next.start, endTime: next.end } : null;
}
