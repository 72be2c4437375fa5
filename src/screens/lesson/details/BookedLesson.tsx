import { CHANGE_REQUEST } from '@/constants/values';
import { changeLesson, teacherCompleteLesson } from '@/actions/lesson/lesson';
import { enterLesson } from '@/actions/room/enterLesson';
import type { LessonReview, StudentBookingDetail, TeacherBookingDetail } from '@/api/lesson';
import { LessonAfterwards } from '@/screens/lesson/review/LessonAfterwards';
import { useAppDispatch, useAppSelector } from '@/store';
import { getUserId } from '@/store/selectors';
import { askToChange } from '@/utils/lesson/askToChange';
import { canMove, type NextStep } from '@/utils/lesson/bookingRules';
import { formatName } from '@/utils/people/names';
import { open } from '@/utils/navigation';
import { day } from '@/utils/time/day';
import { LessonDetails, type LessonDetailsProps } from './LessonDetails';

type BookedLessonProps = Pick<
  LessonDetailsProps,
  'by' | 'person' | 'openProfile' | 'completeMinuteAllowance' | 'minHour' | 'shareUrl' | 'income' | 'requestId'
> & {
  booking: TeacherBookingDetail | StudentBookingDetail;
  /** The other side's. */
  profileId: number;
  review?: LessonReview | null;
  /** Books or creates the same again. */
  again: () => void;
};

/** What both sides of a booked lesson have in common. */
export function BookedLesson({ booking, profileId, review, again, ...side }: BookedLessonProps) {
  const dispatch = useAppDispatch();
  const { id, booking_slot_status_id: status, start_date_time, end_date_time } = booking;
  const name = formatName(side.person.firstName, side.person.lastName);
  const userId = useAppSelector(getUserId);
  const newRequest = useAppSelector(({ lesson }) =>
    lesson.bookingSlotChangeRequests.changeRequestList.find(
      request =>
        request.booking_slot_id === id &&
        request.change_request_status_id === CHANGE_REQUEST.PENDING &&
        request.requested_by_user_id !== userId,
    ),
  );

  const change = ({ change, to }: NextStep) =>
    void dispatch(change === 'complete' ? teacherCompleteLesson({ id }) : changeLesson({ id, status: to }));
  const openTimeChanges = (requestId?: number) =>
    open('bookingSlotChangeRequestListScreen', {
      bookingSlotId: id,
      duration: day(end_date_time).diff(start_date_time, 'minute'),
      isAllowMakeChangeRequest: canMove(status),
      otherUserName: name,
      otherUserAvatarUrl: side.person.avatarUrl,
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
      startMinuteAllowance={booking.startMinuteAllowance}
      endMinuteAllowance={booking.endMinuteAllowance}
      enter={mode => void dispatch(enterLesson({ bookingSlotId: id }, mode, { isViewSmartboardOnly: status === 'CP' }))}
      openTimeChanges={openTimeChanges}
      newRequest={newRequest && { id: newRequest.id, name }}
      gifts={{ bookingSlotId: id }}
      afterwards={
        <LessonAfterwards booking={booking} by={side.by} profileId={profileId} review={review} again={again} />
      }
    />
  );
}
