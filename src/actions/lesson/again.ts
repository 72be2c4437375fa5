import type { Period, StudentBookingDetail, TeacherBookingDetail } from '@/api/lesson';
import type { Meet } from '@/api/meet';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { sameAgain } from '@/utils/lesson/lessonPlan';
import { alert } from '@/utils/platform/alert';
import { day } from '@/utils/time/day';
import { alone, result } from '@/actions/results';
import { sendLessonRequest, type Refusal } from './lesson';
import { createNewMeetSchedule } from './meetSchedule';
import { createNewLessonV3 } from './ownLesson';

function again({ start_date_time, end_date_time }: Period) {
  const { start, end } = sameAgain(
    { start: day(start_date_time).toDate(), end: day(end_date_time).toDate() },
    new Date(),
  );
  const minutes = day(end).diff(start, 'minute');
  return { start, end, minutes, plan: { start, minutes, repeat: 0, until: null } };
}

/** Asks the teacher for the same, on the next such day. */
const askAgain =
  ({ toUid, ...before }: Period & { toUid: number }, refusal: Refusal): Thunk<Promise<void>> =>
  async dispatch => {
    const { start: startDate, end: endDate, minutes: duration } = again(before);
    const description = messages.wantedToBookTheSameLessonAgainNextWeek;
    if (await dispatch(sendLessonRequest({ startDate, endDate, duration, description, toUid }, refusal)))
      alert('', messages.bookSameLessonSuccess);
  };

export const bookLessonAgain = ({ teacherUid: toUid, ...booking }: StudentBookingDetail) =>
  askAgain({ ...booking, toUid }, { title: labels.lessonRequest, text: messages.requestLessonFail });

export const rebookMeetAgain = ({ creator_user_id: toUid, ...meet }: Meet) =>
  askAgain({ ...meet, toUid }, { title: labels.error, text: messages.requestFail });

/** Offers the same lesson to its student, on the next such day and for the same fee. Where that isn't known, it fails. */
export function createLessonAgain({ price: fee, ...booking }: TeacherBookingDetail) {
  const { plan, minutes } = again(booking);
  if (typeof fee !== 'number')
    return alone(async () => result('error', labels.createLesson, messages.createNewLessonFail));
  return alone(
    createNewLessonV3({
      plan,
      minutes,
      fee,
      currencyCode: booking.currencyCode,
      requestRequired: false,
      notifyList: [{ id: booking.studentUid }],
      fixedTeacherPrice: null,
    }),
  );
}

/**
 * Invites all others of a meet to the same, on the next such day. After one that nobody came to, those who had been invited
 * are invited again, and there are as many places as before.
 */
export function recreateMeetAgain({ meetSchedule, participants, invitees, max_participants: places, ...before }: Meet) {
  const { plan, minutes } = again(before);
  const guests = participants.filter(({ user_id }) => user_id !== before.creator_user_id);
  return alone(
    createNewMeetSchedule({
      plan,
      minutes,
      fee: meetSchedule?.price_per_duration ?? 0,
      terms: { currencyCode: meetSchedule?.currency_code ?? '', perMinutes: meetSchedule?.per_minutes ?? minutes },
      invitees: (guests.length ? guests : invitees).map(({ user_id }) => ({ user_id })),
      maxParticipants: guests.length || places || invitees.length || 1,
    }),
  );
}
