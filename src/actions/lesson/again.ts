import type { Period, TeacherBookingDetail } from '@/api/lesson';
import { getHostBookingsMeetSchedules, type Meet } from '@/api/meet';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import type { Thunk } from '@/store';
import { isKept } from '@/utils/lesson/bookingRules';
import { timesOf } from '@/utils/lesson/freeTimes';
import { endOf, sameAgain, type Plan } from '@/utils/lesson/lessonPlan';
import { alert } from '@/utils/platform/alert';
import { formatDayAndTimes } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { wait } from '@/actions/request';
import { alone, endWith, result, task, type Task } from '@/actions/results';
import { sendLessonRequest } from './lesson';
import { createNewMeetSchedule } from './meetSchedule';
import { createNewLessonV3 } from './ownLesson';

function again({ start_date_time, end_date_time }: Period) {
  const { start, end } = sameAgain({ start: day(start_date_time).toDate(), end: day(end_date_time).toDate() });
  const minutes = day(end).diff(start, 'minute');
  return { start, end, minutes, plan: { start, minutes, repeat: 0, until: null } };
}

/** Asks the teacher for the same lesson or meet, on the next such day. */
export const bookLessonAgain =
  ({ toUid, ...before }: Period & { toUid: number }): Thunk<Promise<void>> =>
  async dispatch => {
    const { start: startDate, end: endDate, minutes: duration } = again(before);
    const description = messages.wantedToBookTheSameLessonAgainNextWeek;
    if (await dispatch(sendLessonRequest({ startDate, endDate, duration, description, toUid })))
      alert('', messages.bookSameLessonSuccess);
  };

/** Offers the same lesson to its student, on the next such day and for the same fee. */
export function createLessonAgain(booking: TeacherBookingDetail) {
  const { plan, minutes } = again(booking);
  const create = createNewLessonV3({
    plan,
    minutes,
    fee: booking.price,
    currencyCode: booking.currencyCode,
    requestRequired: false,
    notifyList: [{ id: booking.studentUid }],
    fixedTeacherPrice: null,
  });
  return alone(unlessOffered(plan, create, 's'));
}

/**
 * Invites the students of a meet to the same, on the next such day. After one that nobody came to, those who had been
 * invited are invited again, and there are as many places as before.
 */
export function recreateMeetAgain({ meetSchedule, participants, invitees, max_participants: places, ...before }: Meet) {
  const { plan, minutes } = again(before);
  const guests = participants.filter(({ meet_booking_status_id: status }) => status && isKept(status));
  return alone(
    unlessOffered(
      plan,
      createNewMeetSchedule({
        plan,
        minutes,
        fee: meetSchedule?.price_per_duration ?? 0,
        terms: { currencyCode: meetSchedule?.currency_code ?? '', perMinutes: meetSchedule?.per_minutes ?? minutes },
        invitees: (guests.length ? guests : invitees).map(({ user_id }) => ({ user_id })),
        maxParticipants: guests.length || places || 1,
      }),
    ),
  );
}

/** What is offered already needn't be created, as when a schedule goes on by itself: students would find it twice, and part. */
export const unlessOffered = (plan: Plan, create: Task, type: 's' | 'ms' = 'ms') =>
  task(async dispatch => {
    const { slots } = await dispatch(wait(getHostBookingsMeetSchedules())).catch(
      endWith(labels.createLesson, messages.createNewLessonFail),
    );
    const end = endOf(plan);
    const isOffered = slots
      .filter(({ slot_type }) => slot_type === type)
      .flatMap(timesOf)
      .some(time => day(time.start).isSame(plan.start) && day(time.end).isSame(end));
    if (!isOffered) return dispatch(create);
    const text = fillIn(messages.offeredAgainAlready, formatDayAndTimes(plan.start, end));
    return result('alert', labels.createLesson, text);
  });
