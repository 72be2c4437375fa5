import type { TeacherBookingDetail } from '@/api/lesson';
import type { Meet } from '@/api/meet';
import { connect } from '@/api/endpoint';
import { store } from '@/store';
import { createLessonAgain, recreateMeetAgain } from './again';

const period = { start_date_time: '2026-03-02T05:00:00Z', end_date_time: '2026-03-02T05:45:00Z' };
let sent: Record<string, unknown> | undefined;

beforeEach(() => {
  sent = undefined;
  connect(async ({ method }, _, body) => {
    if (method === 'POST') sent = body as typeof sent;
    return { bookingSlots: { data: [] }, meets: [], slots: [], bookedSlots: [], meetSchedules: [] };
  });
});

test('a lesson is offered again with its own length and fee, to its student', async () => {
  const booking = { ...period, price: 40.5, currencyCode: 'NZD', studentUid: 6 } as TeacherBookingDetail;
  await store.dispatch(createLessonAgain(booking));
  expect(sent).toMatchObject({ duration: 45, fee: 40.5, currencyCode: 'NZD', notifyList: '[{"id":6}]' });
});

const person = (user_id: number, meet_booking_status_id?: string) => ({ user_id, meet_booking_status_id });
test.each([
  ['whoever has booked it', [person(1, 'CP'), person(5, 'CSE'), person(6, 'CP')], [], [1, 5, 6], 3],
  ['those who were invited, where nobody came', [], [person(7)], [7], 4],
  ['anybody, where nobody was invited', [], [], [], 4],
])('a meet is offered again to %s', async (_, guests, invited, ids, maxParticipants) => {
  const meet = {
    ...period,
    meetSchedule: { currency_code: 'AUD', price_per_duration: 15, per_minutes: 30 },
    creator_user_id: 2,
    participants: [person(2), ...guests],
    invitees: invited,
    max_participants: 4,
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
