/**
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node"]}
 */
import * as api from '@/api';
import type { FundTxnDetailRow, FundTxnDetails } from '@/api/fund';
import type { Page } from '@/api/page';
import { isKept, statusOf } from '@/utils/lesson/bookingRules';
import { day, utcDay } from '@/utils/time/day';
import { startServer } from '../testServer';

const { signIn } = startServer();

async function allOf<Entry>(ask: (page: number) => Promise<Page<Entry>>) {
  const first = await ask(1);
  const more = await Promise.all(Array.from({ length: first.last_page! - 1 }, (_, place) => ask(place + 2)));
  return [first, ...more].flatMap(({ data }) => data);
}
const calls = () => allOf(async page => (await api.getHostMeetsAndBookings({ page })).bookingSlots);
const notices = () => allOf(async page => (await api.getNotificationListByPage({ page })).notificationList);
const txns = () => allOf(async page => (await api.getFundTxnListByPage({ page })).fundTxns);
/** The id of the lesson or meet that a transaction leads to. */
const callIn = ({ detailRows }: FundTxnDetails) =>
  [detailRows]
    .flat()
    .map(row => row.bookingSlotId ?? ('meetId' in row ? row.meetId : null))
    .find(Boolean);
function startIn({ fundTxn }: FundTxnDetails) {
  const kinds: ({ start_date_time: string }[] | undefined)[] = [
    fundTxn.booked_booking_slots,
    fundTxn.refunded_booking_slots,
    fundTxn.completed_booking_slots,
    fundTxn.meet_bookings,
  ];
  return kinds.flatMap(slots => slots ?? [])[0]?.start_date_time;
}

test.each(['student', 'teacher', 'xiaoyu', 'noah'])(
  'wallet, notifications and calendar of %s tell of the same lessons',
  async name => {
    await signIn(`${name}@example.com`);
    const entries = await calls();
    const known = new Map(entries.map(({ id, start_date_time }) => [id, day(start_date_time).valueOf()]));
    const held = entries.filter(entry => isKept(statusOf(entry)!));
    held.slice(1).forEach((earlier, place) => {
      expect(day(earlier.end_date_time).valueOf()).toBeLessThanOrEqual(known.get(held[place].id)!);
    });

    const paid = await Promise.all((await txns()).map(({ id }) => api.getFundTxnDetail({ fundTxnId: id })));
    for (const txn of paid) {
      const [id, start] = [callIn(txn), startIn(txn)];
      // What a school earns is for the lessons of others.
      const isOwn = txn.fundTxn.txn_type_name !== 'School commission';
      if (start && isOwn) expect([id, utcDay(start).valueOf()]).toEqual([id, known.get(id!)]);
      expect(Number(txn.fundTxn.fund_balance)).toBeGreaterThanOrEqual(0);
    }
    for (const notice of await notices()) {
      const { booking_slot_id: lesson, meet_id: meet, lesson_request: request } = notice;
      if (lesson ?? meet) expect(known.has((lesson ?? meet)!)).toBe(true);
      if (request) await api.getLessonRequest({ lessonRequestId: request.id });
    }
    expect(paid.filter(startIn).length).toBeGreaterThan(2);
  },
);

test('a lesson that is moved is moved everywhere', async () => {
  await signIn('student@example.com');
  const [wish] = (await api.getBookingSlotChangeRequests({ bookingSlotId: 71 })).bookingSlotChangeRequests;
  await api.acceptBookingSlotChangeRequest({ bookingSlotChangeRequestId: wish.id });
  const start = day(wish.start_date_time).valueOf();
  const { meets } = await api.getParticipantUpcomingMeet();
  expect(day(meets.find(({ id }) => id === 71)!.start_date_time).valueOf()).toBe(start);
  const { fundTxns } = await api.getRecentFundTxnList();
  const details = await Promise.all(fundTxns.map(({ id }) => api.getFundTxnDetail({ fundTxnId: id })));
  const booked = details.find(txn => callIn(txn) === 71)!;
  expect(utcDay(startIn(booked)).valueOf()).toBe(start);
});

test('the owner of a school gets its share of what the other teachers earn there', async () => {
  await signIn('teacher@example.com');
  const share = (await txns()).find(({ txn_type_name }) => txn_type_name === 'School commission')!;
  const { detailRows } = await api.getFundTxnDetail({ fundTxnId: share.id });
  const [{ teachId }] = detailRows as FundTxnDetailRow[];
  await signIn(`teacher${teachId! - 200}@example.com`);
  const fee = (await txns()).find(({ txn_date }) => txn_date === share.txn_date)!;
  expect([share, fee].map(({ txn_amount }) => txn_amount)).toEqual([24, 96]);
});
