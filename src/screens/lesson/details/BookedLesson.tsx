import { changeLesson, teacherCompleteLesson } from '@/actions/lesson/lesson';
import type { LessonReview, StudentBookingDetail, TeacherBookingDetail } from '@/api/lesson';
import { LessonAfterwards } from '@/screens/lesson/review/LessonAfterwards';
import { useAppDispatch } from '@/store';
import { askToChange } from '@/utils/lesson/askToChange';
import type { NextStep } from '@/utils/lesson/bookingRules';
import { formatName } from '@/utils/people/names';
import { open } from '@/utils/navigation';
import { day } from '@/utils/time/day';
import { LessonDetails, type LessonDetailsProps } from './LessonDetails';

type BookedLessonProps = Pick<
  LessonDetailsProps,
  'by' | 'person' | 'openProfile' | 'completeMinuteAllowance' | 'minHour' | 'shareUrl' | 'income' | 'requestId'
> & {
  booking: TeacherBookingDetail | StudentBookingDetail;
  /** What the other side thinks of it. */
  review?: LessonReview | null;
};

/** What both sides of a booked lesson have in common. */
export function BookedLesson({ booking, review, ...side }: BookedLessonProps) {
  const dispatch = useAppDispatch();
  const { id, booking_slot_status_id: status, start_date_time, end_date_time } = booking;
  const { firstName, lastName, avatarUrl } = side.person;

  const change = ({ change, to }: NextStep) =>
    void dispatch(change === 'complete' ? teacherCompleteLesson({ id }) : changeLesson({ id, status: to }));
  const openTimeChanges = (requestId?: number) =>
    open('bookingSlotChangeRequestListScreen', {
      bookingSlotId: id,
      duration: day(end_date_time).diff(start_date_time, 'minute'),
      isAllowMakeChangeRequest: ['RQ', 'CF'].includes(status),
      otherUserName: formatName(firstName, lastName),
      otherUserAvatarUrl: avatarUrl,
      startDateTime: start_date_time,
      endDateTime: end_date_time,
      bookingSlotChangeRequestId: requestId,
    });
  return (
    <LessonDetails
      {...side}
      of="lesson"
      status={status}
      start_date_time={start_date_time}
      end_date_time={end_date_time}
      reference={booking.reference_id}
      change={step => askToChange(step, () => change(step))}
      openTimeChanges={openTimeChanges}
      afterwards={<LessonAfterwards booking={booking} review={review} />}
    />
  );
}
