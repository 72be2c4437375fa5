import type { Booking, BookingStatus } from '@/api/lesson';
import type { OwnSlot } from '@/api/meet';
import { timetableOf } from './timetable';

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

test('bookings stand among the times that they leave free, each on its day here', () => {
  const days = timetableOf({
    teachSlots: [slot],
    bookedSlots: [
      lesson('CF', at(2, 10), at(2, 11)),
      lesson('CT', at(3, 10), at(3, 11)),
      lesson('RQ', at(4, 0, 30), at(4, 1)),
    ],
  });
  const shown = Object.entries(days).map(([date, entries]) => [
    date,
    ...entries.map(({ start, booking }) => `${start.getHours()} ${booking?.booking_slot_status_id ?? 'free'}`),
  ]);
  expect(shown).toEqual([
    ['2026-03-02', '9 free', '10 CF', '11 free'],
    ['2026-03-03', '9 free', '10 CT'],
    ['2026-03-04', '0 RQ'],
  ]);
});
