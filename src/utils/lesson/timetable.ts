import type { Booking } from '@/api/lesson';
import type { OwnSlot } from '@/api/meet';
import { toSections } from '@/utils/lists';
import { getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { isKept, statusOf } from './bookingRules';
import { freeTimes, type FreeTime } from './freeTimes';

/** A lesson or meet, or a time that nobody has booked yet. */
export type TimetableEntry = { start: Date; booking: Booking } | (FreeTime<OwnSlot> & { booking?: undefined });

/** By days such as "2025-11-03", as calendars show them. */
export const byDay = <Entry extends { start: Date }>(entries: Entry[]) =>
  Object.fromEntries(
    toSections(entries, ({ start }) => getLocalDateOnlyForCalendar(start)).map(({ key, data }) => [key, data]),
  );

/** Whether it takes place or has done so. */
export function isOn(booking: Booking) {
  const status = statusOf(booking);
  return Boolean(status && isKept(status));
}

/** What is booked with somebody and what is still free, in order of its start, by days such as "2025-11-03". */
export function timetableOf({ teachSlots, bookedSlots }: { teachSlots: OwnSlot[]; bookedSlots: Booking[] }) {
  const booked = bookedSlots
    .map(booking => ({ start: day(booking.start_date_time).toDate(), booking }))
    // Without a date it has no day to stand on.
    .filter(({ start }) => !Number.isNaN(start.getTime()));
  const taken = bookedSlots.filter(isOn).map(booking => ({ ...booking, isOver: statusOf(booking) === 'CP' }));
  const entries: TimetableEntry[] = [...booked, ...freeTimes(teachSlots, taken)];
  entries.sort((one, other) => one.start.getTime() - other.start.getTime());
  return byDay(entries);
}
