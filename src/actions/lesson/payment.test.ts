import AsyncStorage from '@react-native-async-storage/async-storage';
import { giveUp } from '@/api/client';
import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { getPrivateLessonSlotByLessonId } from './cards';
import { makeNewMeetBookingOrLessonBooking } from './payment';

const chosen = (day: number, slotType: 's' | 'ms') => ({
  startDateTime: new Date(`2026-03-0${day}T16:00`),
  endDateTime: new Date(`2026-03-0${day}T17:00`),
  duration: 60,
  minDuration: 30,
  slotType,
  slotId: 1,
  lessonId: 1,
  price: { fee: 20, platformFee: 0, gst: 0, totalFee: 20, currencyCode: 'AUD', rate: 1 },
});
/** How the calendar shows a lesson that was booked. */
const inCalendar = (day: number, more = {}) => ({
  _id: `bs${day}`,
  booking_slot_id: 70 + day,
  booking_slot_status_id: 'RQ',
  teacherFirstName: 'Daniel',
  teacherLastName: 'Okafor',
  start_date_time: new Date(`2026-03-0${day}T16:00`).toISOString(),
  end_date_time: new Date(`2026-03-0${day}T17:00`).toISOString(),
  ...more,
});

beforeEach(() => AsyncStorage.clear());

const both = [inCalendar(1), inCalendar(2)];
const gone = new NoAnswer();
test.each<[string, 's' | 'ms', unknown, unknown, string, object | undefined]>([
  ['lessons', 's', { bookingSlotId: 9 }, [], messages.bookLessonSuccess, { bookingSlotId: 9 }],
  ['a meet', 'ms', { meetId: 8 }, [], messages.bookLessonSuccess, { meetId: 8 }],
  ['refused', 's', 422, [], messages.bookLessonFail, undefined],
  ['others may have been quicker', 's', 409, [], messages.mayBeBooked, undefined],
  ['the answer is lost', 's', gone, both, messages.bookLessonSuccess, { bookingSlotId: 72 }],
  ['one of the two is booked', 's', gone, [inCalendar(1)], messages.mayBeDone, undefined],
  [
    'cancelled since',
    's',
    gone,
    [inCalendar(1), inCalendar(2, { booking_slot_status_id: 'CSM' })],
    messages.mayBeDone,
    undefined,
  ],
  [
    'another teacher at that time',
    's',
    gone,
    [inCalendar(1), inCalendar(2, { teacherFirstName: 'Grace' })],
    messages.mayBeDone,
    undefined,
  ],
  ['nobody knows', 's', gone, gone, messages.mayBeDone, undefined],
])('books two times: %s', async (_, slotType, answer, calendar, told, booked) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const sent: unknown[] = [];
  const give = (what: unknown) => {
    if (typeof what === 'number' || what instanceof Error) throw what;
    return what;
  };
  connect(async ({ method }, path, request) => {
    if (method === 'POST') sent.push([path, request]);
    if (method === 'POST') return give(answer);
    // The calendar knows of the lessons once they were sent.
    if (path.includes('calendar')) return { bookingSlots: sent.length ? give(calendar) : [] };
    return { meets: [], fund: {}, fundTxns: [] };
  });
  const onBooked = jest.fn();
  const selectedSlots = [chosen(1, slotType), chosen(2, slotType)];
  const end = await store.dispatch(
    makeNewMeetBookingOrLessonBooking({ selectedSlots, teacherName: 'Daniel Okafor', onBooked }),
  );
  expect(end?.content).toBe(told);
  expect(onBooked.mock.calls).toEqual(booked ? [[expect.objectContaining(booked)]] : []);
  expect(sent).toHaveLength(1);
  expect(JSON.stringify(sent).match(/startDateTime/g)).toHaveLength(slotType === 'ms' ? 1 : 2);
});

test('an offer that its teacher has taken back meanwhile says so, and is left', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  let slot = { lesson_id: 1, start_time: '2099-01-01T10:00:00Z', lesson_deleted_at: '' };
  connect(async ({ method }) => {
    if (method === 'POST') throw 404;
    return { slot, bookingSlots: [], meets: [], fund: {}, fundTxns: [] };
  });
  await store.dispatch(getPrivateLessonSlotByLessonId(1));
  slot = { ...slot, lesson_deleted_at: '2098-12-31' };
  const pay = { selectedSlots: [chosen(3, 's')], teacherName: 'Daniel Okafor', onBooked() {} };
  expect(await store.dispatch(makeNewMeetBookingOrLessonBooking(pay))).toMatchObject({
    mode: 'alert',
    content: messages.lessonTakenBack,
  });

  // Nobody has to wait for the reason.
  connect(async ({ method }, path) => {
    if (method === 'POST') throw 404;
    return path.startsWith('private/lesson') ? new Promise(() => {}) : { bookingSlots: [] };
  });
  const refused = store.dispatch(makeNewMeetBookingOrLessonBooking(pay));
  await new Promise(resolve => setTimeout(resolve, 10));
  giveUp();
  expect(await refused).toMatchObject({ mode: 'error', content: messages.bookLessonFail });
});
