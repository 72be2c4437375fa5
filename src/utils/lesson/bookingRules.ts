import type { BookingStatus } from '@/api/lesson';
import type { labels } from '@/i18n/labels';
import type { MessageKey } from '@/i18n/messages';
import type { DateValue } from '@/utils/time/day';
import { dateHasPassed } from '@/utils/time/durations';
import { canCompleteLesson, isAllowToStartLesson, isStudentLateCancelLesson } from './lessonTimes';

type Status = BookingStatus;
export type Question = [
  title: keyof typeof labels,
  text: MessageKey,
  /** What the button says, where that isn't the title. */ deed?: keyof typeof labels,
];

/** A lesson has one booking and one status with it. A meet has its own, and each of its bookings another. */
export type Subject = 'lesson' | 'meet' | 'meetBooking';
export type Side = 'teacher' | 'student';
type Change = 'approve' | 'reject' | 'complete' | 'cancel';
type Rule = {
  of: Subject;
  by: Side;
  change: Change;
  from: Status[];
  to: Status;
  asks?: Question;
  /** Close to the start, without a refund. */ late?: Status;
};

const cancelBooking: Question = ['cancelLessonBooking', 'areYouSureCancelLesson'];

/** Who may bring what from one status to the next. */
// prettier-ignore
const rules: Rule[] = [
  { of: 'lesson', by: 'teacher', change: 'approve', from: ['RQ'], to: 'CF' },
  { of: 'lesson', by: 'teacher', change: 'reject', from: ['RQ'], to: 'RJ', asks: ['rejectLessonBooking', 'areYouSureRejectLesson'] },
  { of: 'lesson', by: 'teacher', change: 'complete', from: ['CF', 'IP'], to: 'CP', asks: ['completeLessonBooking', 'areYouSureCompleteLesson'] },
  { of: 'lesson', by: 'teacher', change: 'cancel', from: ['RQ', 'CF', 'IP'], to: 'CT', asks: cancelBooking },
  { of: 'lesson', by: 'student', change: 'cancel', from: ['RQ', 'CF'], to: 'CSM', late: 'CSL', asks: cancelBooking },
  { of: 'meet', by: 'teacher', change: 'complete', from: ['CF', 'IP'], to: 'CP', asks: ['completeLessonBooking', 'areYouSureCompleteMeet'] },
  { of: 'meet', by: 'teacher', change: 'cancel', from: ['RQ', 'CF', 'IP'], to: 'CL', asks: ['cancelLesson', 'areYouSureHostCancelMeet'] },
  { of: 'meetBooking', by: 'teacher', change: 'approve', from: ['RQ'], to: 'CF' },
  { of: 'meetBooking', by: 'teacher', change: 'reject', from: ['RQ'], to: 'RJ', asks: ['rejectLessonBooking', 'areYouSureRejectLesson'] },
  { of: 'meetBooking', by: 'teacher', change: 'cancel', from: ['CF', 'IP'], to: 'CT', asks: ['cancelLessonBooking', 'areYouSureHostCancelMeetBooking'] },
  { of: 'meetBooking', by: 'student', change: 'cancel', from: ['RQ', 'CF', 'IP'], to: 'CSE', late: 'CSL', asks: cancelBooking },
];

type Call = {
  status: Status;
  startDateTime: DateValue;
  endDateTime: DateValue;
  completeMinuteAllowance?: number | null;
  /** A student who cancels with fewer hours to go is late. */
  minHour?: number;
};

/** What somebody can do now, with the status that it sends and the question that comes before. */
export function changesOf(of: Subject, by: Side, call: Call, now: Date) {
  const { status, startDateTime, minHour = 0 } = call;
  const isLate = status !== 'RQ' && isStudentLateCancelLesson({ startTime: startDateTime, minHour }, now);
  const canComplete =
    dateHasPassed(startDateTime, now) && canCompleteLesson({ completeMinuteAllowance: null, ...call }, now);
  return rules
    .filter(
      rule =>
        rule.of === of && rule.by === by && rule.from.includes(status) && (rule.change !== 'complete' || canComplete),
    )
    .map(({ change, to, late, asks }) =>
      late && isLate
        ? {
            change,
            to: late,
            asks: ['lateCancellation', 'areYouSureLateCancelLesson', 'cancelLessonBooking'] as Question,
          }
        : { change, to, asks },
    );
}

export type NextStep = ReturnType<typeof changesOf>[number];

/** Whether the room can be entered. */
export const isRoomOpen = (
  { status, ...times }: { status: Status } & Parameters<typeof isAllowToStartLesson>[0],
  now: Date,
) => (status === 'CF' || status === 'IP') && isAllowToStartLesson(times, now);

/** Whether it is certain to take place and hasn't begun. */
export const isAhead = (status: Status | null | undefined, start: DateValue, now: Date) =>
  status === 'CF' && Boolean(start) && !dateHasPassed(start, now);

/** Whether another time can be asked for. */
export const canMove = (status: Status) => status === 'RQ' || status === 'CF';

/** Whether nobody else can book the time. What was completed early leaves the rest of it. */
export const takesTime = (status: Status) => ['RQ', 'CF', 'IP'].includes(status);

/** Whether it takes place or has done so: it was neither refused nor cancelled. */
export const isKept = (status: Status) => takesTime(status) || status === 'CP';

type Statuses = {
  booking_slot_status_id?: Status | null;
  meet_booking_status_id?: Status | null;
  meet_status_id?: Status | null;
};

/** Where a lesson or a meet stands for the viewer. A booking that is confirmed stands where its meet does. */
export function statusOf({
  booking_slot_status_id: lesson,
  meet_booking_status_id: booking,
  meet_status_id: meet,
}: Statuses) {
  const isSettled = booking === 'CF' || booking === 'CP';
  return lesson || (isSettled && meet) || booking || meet;
}

type Guest = Pick<Statuses, 'meet_booking_status_id'>;

/** Whether a booking of a meet waits for the host's answer. */
export const isWaiting = ({ meet_booking_status_id: status }: Guest) => status === 'RQ';

/** Whether it was refused or cancelled. */
export const hasLeft = ({ meet_booking_status_id: status }: Guest) => Boolean(status && !isKept(status));
