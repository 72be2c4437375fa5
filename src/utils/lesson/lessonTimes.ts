import { CHANGE_REQUEST } from '@/constants/values';
import type { PrivateLessonSlot } from '@/api/lesson';
import { labels } from '@/i18n/labels';
import { day, type DateValue } from '@/utils/time/day';

/** Whether the span is one day at most, which has 25 hours when clocks go back. */
export const isWithinOneDay = ({ start, end }: { start: DateValue; end: DateValue }) =>
  day(end).diff(day(start), 'hour') <= 25;

type Lesson = { startDateTime: DateValue; endDateTime: DateValue };

/** Whether the room is open: from some minutes before the lesson until some minutes after it. */
export function isAllowToStartLesson(
  {
    startDateTime,
    endDateTime,
    startMinuteAllowance,
    endMinuteAllowance,
  }: Lesson & { startMinuteAllowance: number; endMinuteAllowance: number },
  now: Date,
) {
  const opens = day(startDateTime).subtract(startMinuteAllowance, 'minute').valueOf();
  const closes = day(endDateTime).add(endMinuteAllowance, 'minute').valueOf();
  const time = day(now).valueOf();
  return opens <= time && time <= closes;
}

/** Whether the lesson may be marked complete: some minutes after its start, or at any time when it is shorter than that. */
export function canCompleteLesson(
  {
    startDateTime,
    endDateTime,
    completeMinuteAllowance,
  }: Lesson & { completeMinuteAllowance: number | null | undefined },
  now: Date,
) {
  if (completeMinuteAllowance === null || completeMinuteAllowance === undefined) return false;
  const start = day(startDateTime);
  const isShort = day(endDateTime).diff(start, 'minute') < completeMinuteAllowance;
  return isShort || start.add(completeMinuteAllowance, 'minute').valueOf() <= day(now).valueOf();
}

/** Whether fewer than `minHour` hours remain, so that a student's cancellation is late. */
export const isStudentLateCancelLesson = (
  { startTime, minHour }: { startTime: DateValue; minHour: number },
  now: Date,
) => day(startTime).isBefore(day(now).add(minHour, 'hour'));

/** A quarter of an hour after its start nobody agrees on a lesson any more. */
const hasExpired = (start: DateValue, now: Date) => day(start).add(15, 'minute').isBefore(now);

/** Where a request for a lesson stands. */
export function getLessonRequestStatus(
  { start_date_time, lesson_request_status_id }: { start_date_time: DateValue; lesson_request_status_id: number },
  now: Date,
) {
  if (hasExpired(start_date_time, now)) return 'expired';
  return ([undefined, 'awaitingApproval', 'accepted', 'rejected'] as const)[lesson_request_status_id];
}

type PrivateLesson = Pick<PrivateLessonSlot, 'start_time' | 'isBooked' | 'lesson_deleted_at' | 'slot_deleted_at'>;

/** What has become of a lesson that was offered in a chat. */
export function getPrivateLessonStatus(
  { start_time, isBooked, lesson_deleted_at, slot_deleted_at }: PrivateLesson,
  now: Date,
) {
  if (isBooked) return 'booked';
  if (lesson_deleted_at || slot_deleted_at) return 'deleted';
  return hasExpired(start_time, now) ? 'expired' : 'pendingBooking';
}

/** What each status of a booking or meet is called, seen by a teacher or by anybody else. */
export const getLessonStatuses = (isTeacher: boolean) => ({
  CF: labels.confirmed,
  CP: labels.bookingCompleted,
  CSL: labels.cancelledByStudent,
  CSM: labels.cancelledByStudent,
  CSE: labels.cancelledByStudent,
  CT: labels.cancelledByTeacher,
  CTT: labels.cancelledByTeacher,
  CL: labels.cancelledByTeacher,
  IP: labels.inProgress,
  RJ: labels.bookingRejected,
  RQ: labels.awaitingApproval,
  EX: isTeacher ? labels.expiredTeacher : labels.expiredStudent,
});

type ChangeRequest = { change_request_status_id: number; requested_by_user_id: number };

/** Whether a change of time wants this user's eye: one to answer, or an answer to his own. No screen asks it: the details of a lesson show every open one. */
export function shouldShowChangeRequestAlertTooltip(
  changeRequest: ChangeRequest | null | undefined,
  statusId: string,
  userId: number,
) {
  if (!changeRequest || !['CF', 'RQ'].includes(statusId)) return false;
  const isPending = changeRequest.change_request_status_id === CHANGE_REQUEST.PENDING;
  const isOwn = changeRequest.requested_by_user_id === userId;
  return isPending !== isOwn;
}
