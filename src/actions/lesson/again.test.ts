import type { StudentBookingDetail, TeacherBookingDetail } from '@/api/lesson';
import type { Meet } from '@/api/meet';
import { connect } from '@/api/endpoint';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { alert } from '@/utils/platform/alert';
import { bookLessonAgain, createLessonAgain, rebookMeetAgain, recreateMeetAgain } from './again';

jest.mock('@/utils/platform/alert');

const period = { start_date_time: '2026-03-02T05:00:00Z', end_date_time: '2026-03-02T05:45:00Z' };
let sent: Record<string, unknown> | undefined;

beforeEach(() => {
  sent = undefined;
  connect(async ({ method }, _, body) => {
    if (method === 'POST') sent = body as typeof sent;
    return { bookingSlots: { data: [] }, meets: [], slots: [], bookedSlots: [], meetSchedules: [] };
  });
});

const booking = { ...period, price: 40.5, currencyCode: 'NZD', studentUid: 6 } as TeacherBookingDetail;

test('a lesson is offered again with its own length and fee, to its student', async () => {
  await store.dispatch(createLessonAgain(booking));
  expect(sent).toMatchObject({ duration: 45, fee: 40.5, currencyCode: 'NZD', notifyList: '[{"id":6}]' });
});

test("a lesson whose fee isn't known is never offered again for nothing", async () => {
  await store.dispatch(createLessonAgain({ ...booking, price: null }));
  expect(sent).toBeUndefined();
  expect(alert).toHaveBeenLastCalledWith(labels.createLesson, messages.createNewLessonFail);
});

const person = (user_id: number, meet_booking_status_id?: string) => ({ user_id, meet_booking_status_id });
test.each([
  ['whoever has booked it', 4, [person(1, 'CP'), person(5, 'CSE'), person(6, 'CP')], [], [1, 5, 6], 3],
  ['those who were invited, where nobody came', 4, [], [person(7)], [7], 4],
  ['all who were invited, where no places are told', undefined, [], [person(7), person(8)], [7, 8], 2],
  ['anybody, where nobody was invited', 4, [], [], [], 4],
])('a meet is offered again to %s', async (_, max_participants, guests, invited, ids, maxParticipants) => {
  const meet = {
    ...period,
    meetSchedule: { currency_code: 'AUD', price_per_duration: 15, per_minutes: 30 },
    creator_user_id: 2,
    participants: [person(2), ...guests],
    invitees: invited,
    max_participants,
  } as unknown as Meet;
  await store.dispatch(recreateMeetAgain(meet));
  expect(sent).toMatchObject({
    minuteDuration: 45,
    pricePerDuration: 15,
    perMinutes: 30,
    maxParticipants,
    invitees: ids.map(user_id => ({ user_id })),
  });
});

test.each([
  ['a lesson', bookLessonAgain(period as StudentBookingDetail), labels.lessonRequest, messages.requestLessonFail],
  ['a meet', rebookMeetAgain(period as Meet), labels.error, messages.requestFail],
])('%s that its student is refused again', async (_, again, ...told) => {
  jest.spyOn(console, 'warn').mockImplementation();
  connect(() => Promise.reject(500));
  await store.dispatch(again);
  expect(jest.mocked(alert).mock.lastCall?.slice(0, 2)).toEqual(told);
});
