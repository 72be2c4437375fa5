import type { PrivateLessonSlot } from '@/api/lesson';
import { labels } from '@/i18n/labels';
import { getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day, type DateValue, type Dayjs } from '@/utils/time/day';

type Span = { start: DateValue; end: DateValue };

/** Whether the span is one day at most, which has 25 hours when clocks go back. */
export const isWithinOneDay = ({ start, end }: Span) => day(end).diff(day(start), 'hour') <= 25;

const toSlots = (pieces: Dayjs[][]) =>
  pieces.map(([start, end]) => ({ newStartTime: start.toDate(), newEndTime: end.toDate() }));

/**
 * Whether a booking takes time of a slot, and what it leaves of it in pieces of at least `minDuration` minutes.
 * Only the booking's time of day counts: it is laid over the day of the slot.
 */
export function isSlotOverlap(slot: Span, booking: Span, minDuration?: number | null) {
  const [start, end, booked] = [slot.start, slot.end, booking.start].map(day);
  const from = booked.year(start.year()).month(start.month()).date(start.date());
  const to = from.add(day(booking.end).diff(booked, 'minute'), 'minute');
  const isOverlap = start.isBefore(to) && end.isAfter(from);
  const pieces =
    isOverlap && minDuration
      ? [
          [start, from],
          [to, end],
        ].filter(([first, last]) => last.diff(first, 'minute') >= minDuration)
      : [];
  return { isOverlap, leftoverTimeSlots: toSlots(pieces) };
}

/** Whether the chosen time takes time of a slot, and what is left when it lies within the slot. */
export function isSlotOverlapForBooking(slot: Span, chosen: Span) {
  const [start, end, from, to] = [slot.start, slot.end, chosen.start, chosen.end].map(day);
  const isWithin = !from.isBefore(start) && !to.isAfter(end);
  return {
    isOverlap: start.isBefore(to) && end.isAfter(from),
    leftoverTimeSlots: toSlots(
      isWithin
        ? [
            [start, from],
            [to, end],
          ].filter(([first, last]) => first.isBefore(last))
        : [],
    ),
  };
}

type Lesson = { startDateTime: DateValue; endDateTime: DateValue };

/** Whether the room is open: from some minutes before the lesson until some minutes after it. */
export function isAllowToStartLesson(
  {
    startDateTime,
    endDateTime,
    startMinuteAllowance,
    endMinuteAllowance,
  }: Lesson & { startMinuteAllowance: number; endMinuteAllowance: number },
  now: DateValue = new Date(),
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
  now: DateValue = new Date(),
) {
  if (completeMinuteAllowance === null || completeMinuteAllowance === undefined) return false;
  const start = day(startDateTime);
  const isShort = day(endDateTime).diff(start, 'minute') < completeMinuteAllowance;
  return isShort || start.add(completeMinuteAllowance, 'minute').valueOf() <= day(now).valueOf();
}

/** Whether fewer than `minHour` hours remain, so that a student's cancellation is late. */
export const isStudentLateCancelLesson = (
  { startTime, minHour }: { startTime: DateValue; minHour: number },
  now: DateValue = new Date(),
) => day(startTime).isBefore(day(now).add(minHour, 'hour'));

/** A quarter of an hour after its start nobody agrees on a lesson any more. */
const hasExpired = (start: DateValue, now: DateValue) => day(start).add(15, 'minute').isBefore(now);

/** Where a request for a lesson stands. */
export function getLessonRequestStatus(
  { start_date_time, lesson_request_status_id }: { start_date_time: DateValue; lesson_request_status_id: number },
  now: DateValue = new Date(),
) {
  if (hasExpired(start_date_time, now)) return 'expired';
  return ([undefined, 'awaitingApproval', 'accepted', 'rejected'] as const)[lesson_request_status_id];
}

type PrivateLesson = Pick<PrivateLessonSlot, 'start_time' | 'isBooked' | 'lesson_deleted_at' | 'slot_deleted_at'>;

/** What has become of a lesson that was offered in a chat. */
export function getPrivateLessonStatus(
  { start_time, isBooked, lesson_deleted_at, slot_deleted_at }: PrivateLesson,
  now: DateValue = new Date(),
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

/** The slot that begins when the requested lesson does, as a chosen slot. */
export function findSlot<Slot extends { startTime: DateValue; endTime: DateValue }>(
  slotsByDate: Record<string, Slot[] | undefined>,
  { start_date_time }: { start_date_time: DateValue },
) {
  const slots = slotsByDate[getLocalDateOnlyForCalendar(start_date_time)];
  const slot = slots?.find(({ startTime }) => day(startTime).isSame(day(start_date_time)));
  if (!slot) return undefined;
  const { startTime, endTime, ...rest } = slot;
  return {
    ...rest,
    startDateTime: startTime,
    endDateTime: endTime,
    duration: day(endTime).diff(day(startTime), 'minute', true),
  };
}

type ChangeRequest = { change_request_status_id: number; requested_by_user_id: number };

/** Whether a change of time wants this user's eye: one to answer, or an answer to his own. */
export function shouldShowChangeRequestAlertTooltip(
  changeRequest: ChangeRequest | null | undefined,
  statusId: string,
  userId: number,
) {
  if (!changeRequest || !['CF', 'RQ'].includes(statusId)) return false;
  const isPending = changeRequest.change_request_status_id === 1;
  const isOwn = changeRequest.requested_by_user_id === userId;
  return isPending !== isOwn;
}
