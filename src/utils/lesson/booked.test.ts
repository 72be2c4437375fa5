import type { BookingStatus, UpcomingBooking } from '@/api/lesson';
import { isUrgent, othersOf } from './booked';
import { standingOf } from './bookingRules';

const now = new Date(2026, 2, 5, 10);
const lesson = (minutes: number, more: Partial<UpcomingBooking> = {}) =>
  ({
    start_date_time: new Date(now.getTime() + minutes * 60_000).toISOString(),
    booking_slot_status_id: 'CF',
    ...more,
  }) as UpcomingBooking;

test.each<[string, UpcomingBooking, isTeacher: boolean, boolean]>([
  ['a confirmed lesson in 16 minutes', lesson(16), false, false],
  ['a confirmed lesson in less', lesson(15.9), false, true],
  ['one that runs', lesson(-20, { booking_slot_status_id: 'IP' }), true, true],
  ['one that was cancelled', lesson(5, { booking_slot_status_id: 'CSM' }), true, false],
  ['a request, for the teacher', lesson(900, { booking_slot_status_id: 'RQ' }), true, true],
  ['a request, for the student', lesson(900, { booking_slot_status_id: 'RQ' }), false, false],
  ['a lesson open to anyone', lesson(60, { lesson_type_id: 3, booking_slot_status_id: null }), true, true],
  ['an immediate lesson that is booked', lesson(60, { lesson_type_id: 3 }), true, false],
  ['an immediate meet', lesson(60, { isImmediate: true }), false, true],
])('%s is urgent or not', (_, entry, isTeacher, expected) => {
  expect(Boolean(isUrgent(entry, isTeacher, now))).toBe(expected);
});

test.each<[string, boolean, BookingStatus, BookingStatus[], BookingStatus, guests: number]>([
  ['waits for its teacher', true, 'CF', ['CF', 'RQ'], 'RQ', 2],
  ['is confirmed for another student', false, 'CF', ['RQ'], 'CF', 1],
  ['is confirmed once the booking is', true, 'CF', ['CF'], 'CF', 1],
  ['goes on all the same', true, 'IP', ['RQ'], 'IP', 1],
  ['takes place without who was refused', true, 'CF', ['RJ', 'CF'], 'CF', 1],
  ['is off when nobody is left', true, 'CF', ['RJ', 'CSE'], 'CSE', 2],
  ['goes on for others when its only guest has left', true, 'IP', ['CSE'], 'IP', 0],
  ['waits for somebody to book it', true, 'CF', [], 'CF', 0],
])('a meet %s', (_, isTeacher, meet_status_id, bookings, expected, guests) => {
  const participants = bookings.map(meet_booking_status_id => ({
    first_name: 'Mia',
    last_name: 'Chen',
    avatar_url: null,
    meet_booking_status_id,
  }));
  const meet = lesson(900, { booking_slot_status_id: null, meet_status_id, participants });
  expect(standingOf(meet, isTeacher)).toBe(expected);
  expect(othersOf(meet, true)).toHaveLength(guests);
});

test('a teacher meets the students, a student the teacher', () => {
  const names = { teacherFirstName: 'Daniel', teacherLastName: 'Okafor' };
  const participants = [
    { first_name: 'Mia', last_name: 'Chen', avatar_url: null },
    { first_name: 'Noah', last_name: 'Williams', avatar_url: null },
  ];
  const meet = lesson(0, { ...names, participants });
  const firstNames = (entry: UpcomingBooking, isTeacher: boolean) =>
    othersOf(entry, isTeacher).map(({ firstName }) => firstName);
  expect(firstNames(meet, false)).toEqual(['Daniel']);
  expect(firstNames(meet, true)).toEqual(['Mia', 'Noah']);
  expect(firstNames(lesson(0, { ...names, studentFirstName: 'Mia' }), true)).toEqual(['Mia']);
});
