import type { Booking, BookingStatus } from '@/api/lesson';
import type { OwnSlot } from '@/api/meet';
import { timetableOf, type TimetableEntry } from './timetable';

const at = (date: number, hour: number, minute = 0) => new Date(2026, 2, date, hour, minute).toISOString();
const period = (start: string, end: string) => ({ start_date_time: start, end_date_time: end });

/** Open from nine to twelve on the second and third of March. */
const slot = {
  ...period(at(2, 0), at(3, 23, 59)),
  start_time: at(2, 9),
  end_time: at(2, 12),
  recurring_day: null,
  min_duration: 30,
} as OwnSlot;
const lesson = (booking_slot_status_id: BookingStatus, start: string, end: string) =>
  ({ ...period(start, end), booking_slot_status_id }) as Booking;

const write = ({ start, booking }: TimetableEntry) =>
  `${start.getHours()} ${booking?.booking_slot_status_id ?? 'free'}`;

test('bookings stand among the times that they leave free, each on its day here', () => {
  const days = timetableOf({
    teachSlots: [slot],
    bookedSlots: [
      lesson('CF', at(2, 10), at(2, 11)),
      lesson('CT', at(3, 10), at(3, 11)),
      lesson('RQ', at(4, 0, 30), at(4, 1)),
    ],
  });
  const shown = Object.entries(days).map(([date, entries]) => [date, ...entries.map(write)]);
  expect(shown).toEqual([
    ['2026-03-02', '9 free', '10 CF', '11 free'],
    ['2026-03-03', '9 free', '10 CT'],
    ['2026-03-04', '0 RQ'],
  ]);
});

test.each([
  ['completed', 'CP', ['9 CP', '9 free']],
  ['still going on', 'IP', ['9 IP']],
] as const)('what a teacher opens for the time after a lesson that is %s', (_, status, shown) => {
  const next = { ...slot, ...period(at(2, 9, 40), at(2, 10)), start_time: at(2, 9, 40), end_time: at(2, 10) };
  const days = timetableOf({ teachSlots: [next], bookedSlots: [lesson(status, at(2, 9), at(2, 10))] });
  expect(days['2026-03-02'].map(write)).toEqual(shown);
});
