import type { BookingChangeRequest, OverlappedBookingSlot, Period } from '@/api/lesson';
import type { MeetChangeRequest, OverlappedMeet } from '@/api/meet';
import { takesTime } from '@/utils/lesson/bookingRules';
import { callsOf, peopleOf, tellOf, type Call } from './calls';
import type { When } from './notices';
import type { Person } from './people';
import { timestamp } from './times';
import type { World } from './world';

/** A wish to move a call to another time: 1 pending, 2 accepted, 3 declined. */
export type TimeWish = Period & { id: number; personId: number; notes: string; status: 1 | 2 | 3; date: string };

/** Whether a call can still take place at another time. */
export const canMove = ({ status }: Call) => status === 'RQ' || status === 'CF';

/** Who can answer: the other side of a lesson, the host of a meet. */
export const canAnswer = (call: Call, { personId, status }: TimeWish, { record: { id } }: Person) =>
  canMove(call) && status === 1 && id !== personId && (call.type === 'bs' || id === call.hostId);

/** Somebody asks for another time. Nobody could answer a host who moves a meet, so that counts at once. */
export function askForTime(
  world: World,
  call: Call,
  from: Person,
  { notes = '', id = world.newId(), ...period }: Period & { notes?: string; id?: number },
  when: When = {},
) {
  const wish: TimeWish = { ...period, id, notes, personId: from.record.id, status: 1, date: when.date ?? timestamp() };
  call.timeWishes.unshift(wish);
  if (call.type === 'm' && from.record.id === call.hostId) answerWish(world, call, wish, 2, from);
  else
    for (const to of peopleOf(world, call).filter(person => canAnswer(call, wish, person)))
      tellOf(world, call, {
        ...when,
        to,
        from,
        notice: 'newTime',
        wishId: id,
        says: [
          '{0} would like to move your lesson on {1}.',
          '{0} 想更改您 {1} 的课程时间。',
          '{0} 想更改您 {1} 的課程時間。',
        ],
      });
  return wish;
}

export function answerWish(world: World, call: Call, wish: TimeWish, status: 2 | 3, from: Person) {
  wish.status = status;
  if (status === 2) {
    const { start_date_time, end_date_time } = wish;
    Object.assign(call, { start_date_time, end_date_time });
  }
  const concerned = peopleOf(world, call).filter(
    person => person !== from && (status === 2 || person.record.id === wish.personId),
  );
  for (const to of concerned)
    tellOf(world, call, {
      to,
      from,
      notice: 'newTime',
      wishId: wish.id,
      says:
        status === 2
          ? ['Your lesson with {0} is now on {1}.', '您与 {0} 的课程已改到 {1}。', '您與 {0} 的課程已改到 {1}。']
          : ['{0} keeps your lesson on {1}.', '{0} 保留您 {1} 的课程时间。', '{0} 保留您 {1} 的課程時間。'],
    });
}

const recordOf = ({ id, notes, status, date, start_date_time, end_date_time }: TimeWish) => ({
  id,
  start_date_time,
  end_date_time,
  description: notes,
  change_request_status_id: status,
  request_date_time: date,
});
export const lessonWishOf = ({ id }: Call, wish: TimeWish): BookingChangeRequest => ({
  ...recordOf(wish),
  booking_slot_id: id,
  requested_by_user_id: wish.personId,
});
export function meetWishOf(world: World, { id }: Call, wish: TimeWish): MeetChangeRequest {
  const { record } = world.personById(wish.personId)!;
  return {
    ...recordOf(wish),
    meet_id: id,
    requestor_user_id: record.id,
    requestor_first_name: record.firstName,
    requestor_last_name: record.lastName,
    requestor_avatar_url: record.avatarUrl ?? null,
  };
}

/** What else somebody has at this time. */
export function clashesOf(world: World, person: Person, period: Period, except: Call | undefined) {
  const [start, end] = [period.start_date_time, period.end_date_time].map(Date.parse);
  const calls = callsOf(world, person).filter(
    call =>
      call !== except &&
      takesTime(call.status) &&
      peopleOf(world, call).includes(person) &&
      Date.parse(call.start_date_time) < end &&
      start < Date.parse(call.end_date_time),
  );
  const [lesson, meet] = (['bs', 'm'] as const).map(type => calls.find(call => call.type === type));
  return {
    overlappedBookingSlot: lesson ? clashingLesson(world, lesson, person) : null,
    overlappedMeet: meet ? clashingMeet(world, meet, person) : null,
  };
}

function clashingLesson(world: World, call: Call, person: Person): OverlappedBookingSlot {
  const { record } = peopleOf(world, call).find(other => other !== person)!;
  const { id, status, start_date_time, end_date_time } = call;
  return {
    id,
    start_date_time,
    end_date_time,
    booking_slot_status_id: status,
    otherUserFirstName: record.firstName,
    otherUserLastName: record.lastName,
    otherUserAvatarUrl: record.avatarUrl ?? null,
  };
}

function clashingMeet(world: World, call: Call, person: Person): OverlappedMeet {
  const { record } = world.personById(call.hostId)!;
  const { id, status, seats, start_date_time, end_date_time } = call;
  return {
    meet_id: id,
    start_date_time,
    end_date_time,
    meet_status_id: status,
    meet_booking_status_id: seats.findLast(({ personId }) => personId === person.record.id)?.status,
    hostFirstName: record.firstName,
    hostLastName: record.lastName,
    hostAvatarUrl: record.avatarUrl ?? null,
  };
}
