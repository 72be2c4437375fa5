import type { BookingStatus, UpcomingBooking } from '@/api/lesson';
import { isUrgent, othersOf } from './booked';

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
  ['a request, for the teacher', lesson(900, { booking_slot_status_id: 'RQ' }), true, true],
  ['a request, for the student', lesson(900, { booking_slot_status_id: 'RQ' }), false, false],
  ['a lesson open to anyone', lesson(60, { lesson_type_id: 3, booking_slot_status_id: null }), true, true],
  ['an immediate lesson that is booked', lesson(60, { lesson_type_id: 3 }), true, false],
  ['an immediate meet', lesson(60, { isImmediate: true }), false, true],
])('%s is urgent or not', (_, entry, isTeacher, expected) => {
  expect(Boolean(isUrgent(entry, isTeacher, now))).toBe(expected);
});

const names = { teacherFirstName: 'Daniel', teacherLastName: 'Okafor' };
const participants = [
  { first_name: 'Mia', last_name: 'Chen', avatar_url: null },
  { first_name: 'Noah', last_name: 'Williams', avatar_url: null },
];
const firstNames = (entry: UpcomingBooking, isTeacher: boolean) =>
  othersOf(entry, isTeacher).map(({ firstName }) => firstName);

test('a teacher meets the students, a student the teacher', () => {
  const meet = lesson(0, { ...names, participants });
  expect(firstNames(meet, false)).toEqual(['Daniel']);
  expect(firstNames(meet, true)).toEqual(['Mia', 'Noah']);
  expect(firstNames(lesson(0, { ...names, studentFirstName: 'Mia' }), true)).toEqual(['Mia']);
});

test.each<[string, BookingStatus, bookings: BookingStatus[], expected: string[]]>([
  ['is to come names nobody who was refused', 'CF', ['RJ', 'RQ'], ['Noah']],
  ['is to come names nobody once all have left', 'CF', ['RJ', 'CSE'], []],
  ['is over names who came', 'CP', ['CP', 'CSE'], ['Mia']],
  ['is off names who had booked it', 'CL', ['CL', 'CL'], ['Mia', 'Noah']],
])('a meet that %s', (_, meet_status_id, bookings, expected) => {
  const guests = participants.map((guest, place) => ({ ...guest, meet_booking_status_id: bookings[place] }));
  const meet = lesson(900, { ...names, booking_slot_status_id: null, meet_status_id, participants: guests });
  expect(firstNames(meet, true)).toEqual(expected);
  expect(firstNames({ ...meet, meet_booking_status_id: bookings[0] }, false)).toEqual(['Daniel']);
});
