import * as api from '@/api';
import type { BookingStatus, TimeWindow } from '@/api/lesson';
import { isStudent } from '@/utils/people/roles';
import { answer, refuse, type Request } from '../answer';

/** What the links of Daniel, the teacher, lead to. New students are free to book; the others are known by their state. */
const states: Record<string, BookingStatus | null> = { newtime1: null, askedfor: 'RQ', accepted: 'CF', finished: 'CP' };

const DAY = 86_400_000;
/** An afternoon in Australia and in China. */
const afternoon = (days: number, minutes = 0) =>
  new Date(new Date(Date.now() + days * DAY).setUTCHours(6, minutes, 0, 0)).toISOString();
/** Each week on the day after tomorrow. */
const nextTime = (): TimeWindow => ({
  start_date_time: afternoon(-5),
  end_date_time: afternoon(60),
  start_time: afternoon(-5),
  end_time: afternoon(-5, 45),
  recurring_day: new Date(Date.now() + 2 * DAY).getDay() + 1,
});
const price = { fee: 40, platformFee: 4, gst: 4, totalFee: 48, currencyCode: 'AUD', rate: 1 };

/** Finds what a code names, and whether it is the asker's own. */
function invitation({ world, user }: Pick<Request, 'world' | 'user'>, code: string) {
  const host = world.personById(2)!;
  const isOwn = user === host;
  if (code === 'students' || (!isOwn && (Number(user.record.basic) || !isStudent(user.record.vmxRole)))) refuse(303);
  if (!(code in states)) refuse(404);
  const { firstName, lastName, avatarUrl = null } = host.record;
  return { isOwn, state: states[code], host: { firstName, lastName, avatarUrl } };
}

answer(api.getSlotsByHashedLessonId, request => {
  const { isOwn, state, host } = invitation(request, request.args.hashedLessonId);
  return {
    bookingMinimumBufferInHr: 24,
    minimumLessonDuration: 30,
    lessonPackageTypes: [],
    teachProfile: host,
    ...(isOwn
      ? { creator: true, lesson: { id: 31, lesson_type_id: 2 } }
      : state
        ? { bookingSlot: { id: 71, booking_slot_status_id: state } }
        : { slot: { ...nextTime(), id: 41, lesson_id: 31, lesson_type_id: 2, min_duration: 45, price } }),
  };
});

answer(api.getInvitedMeetDetail, request => {
  const { u = 'accepted' } = request.args as { u?: string };
  const { isOwn, state, host } = invitation(request, u);
  if (isOwn) return { isCreator: true, meetId: 701, creatorProfile: null };
  return {
    creatorProfile: host,
    ...(state
      ? {
          meet: {
            meet_id: 701,
            meet_status_id: state === 'RQ' ? 'CF' : state,
            meet_booking_status_id: state === 'RQ' ? state : ('CF' as const),
            start_date_time: afternoon(2),
            end_date_time: afternoon(2, 60),
            is_creator: false,
            creator_user_id: 2,
            creator_first_name: host.firstName,
            creator_last_name: host.lastName,
            creator_avatar_url: host.avatarUrl,
            creator_to_receive_txns: null,
            participants: [],
            invitees: [],
            start_minute_allowance: 30,
            end_minute_allowance: 30,
            complete_minute_allowance: null,
            student_cancel_late_booking_hour: 4,
          },
        }
      : { meetSchedule: { ...nextTime(), meet_schedule_id: 51, is_recurring: true, min_duration: 30, price } }),
  };
});
