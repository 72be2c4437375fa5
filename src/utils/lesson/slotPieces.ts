import { getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day, type DateValue } from '@/utils/time/day';
import { minutesOf, overlap, without, type Span } from './freeTimes';

// The rules of `freeTimes` for one piece of a slot at a time. No screen uses them: calendars take all free times at once.

type Piece = { start: DateValue; end: DateValue };
const toSpan = ({ start, end }: Piece): Span => ({ start: day(start).toDate(), end: day(end).toDate() });
const toPieces = (left: Span[]) => left.map(({ start, end }) => ({ newStartTime: start, newEndTime: end }));

/**
 * Whether a booking takes time of a slot, and what it leaves of it in pieces of at least `minDuration` minutes.
 * Only the booking's time of day counts: it is laid over the day of the slot.
 */
export function isSlotOverlap(slot: Piece, booking: Piece, minDuration?: number | null) {
  const [time, booked] = [toSpan(slot), toSpan(booking)];
  const start = new Date(booked.start);
  start.setFullYear(time.start.getFullYear(), time.start.getMonth(), time.start.getDate());
  const taken = { start, end: day(start).add(minutesOf(booked), 'minute').toDate() };
  const isOverlap = overlap(time, taken);
  const left = isOverlap ? without([time], taken) : [];
  const isLongEnough = (piece: Span) => minutesOf(piece) >= (minDuration || Infinity);
  return { isOverlap, leftoverTimeSlots: toPieces(left.filter(isLongEnough)) };
}

/** Whether the chosen time takes time of a slot, and what is left when it lies within the slot. */
export function isSlotOverlapForBooking(slot: Piece, chosen: Piece) {
  const [time, taken] = [toSpan(slot), toSpan(chosen)];
  const isWithin = time.start <= taken.start && taken.end <= time.end;
  return { isOverlap: overlap(time, taken), leftoverTimeSlots: toPieces(isWithin ? without([time], taken) : []) };
}

/** The piece that begins when the requested lesson does, as a chosen slot. `findRequestedSlot` does it for the app. */
export function findSlot<Slot extends { startTime: DateValue; endTime: DateValue }>(
  slotsByDate: Record<string, Slot[] | undefined>,
  { start_date_time }: { start_date_time: DateValue },
) {
  const slots = slotsByDate[getLocalDateOnlyForCalendar(start_date_time)];
  const slot = slots?.find(({ startTime }) => day(startTime).isSame(day(start_date_time)));
  if (!slot) return undefined;
  const { startTime: startDateTime, endTime: endDateTime, ...rest } = slot;
  return {
    ...rest,
    startDateTime,
    endDateTime,
    duration: minutesOf(toSpan({ start: startDateTime, end: endDateTime })),
  };
}
