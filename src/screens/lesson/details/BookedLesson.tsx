import { CHANGE_REQUEST } from '@/constants/values';
import { changeLesson, teacherCompleteLesson } from '@/actions/lesson/lesson';
import { enterLesson } from '@/actions/room/enterLesson';
import type { LessonReview, StudentBookingDetail, TeacherBookingDetail } from '@/api/lesson';
import { GiftReceived } from '@/screens/lesson/GiftReceived';
import { LessonAfterwards } from '@/screens/lesson/review/LessonAfterwards';
import { useAppDispatch, useAppSelector } from '@/store';
import { getUserId } from '@/store/selectors';
import { askToChange } from '@/utils/lesson/askToChange';
import { canMove, type NextStep } from '@/utils/lesson/bookingRules';
import { formatName } from '@/utils/people/names';
import { open } from '@/utils/navigation';
import { day } from '@/utils/time/day';
import { LessonDetails } from './LessonDetails';
import { LessonHead, type LessonHeadProps } from './LessonHead';

type BookedLessonProps = Pick<LessonHeadProps, 'person' | 'openProfile' | 'shareUrl' | 'income'> & {
  viewer: 'student' | 'teacher';
  booking: TeacherBookingDetail | StudentBookingDetail;
  /** The other side's. */
  profileId: number;
  review?: LessonReview | null;
  /** Books or creates the same again. */
  again: () => void;
  /** Minutes after the start from which the teacher may complete it. */
  completeMinuteAllowance?: number | null;
  /** A student who cancels with fewer hours to go is late. */
  minHour?: number;
  /** For another time; it opens by itself. */
  requestId?: number | null;
};

/** What both sides of a booked lesson have in common. */
export function BookedLesson({
  viewer,
  booking,
  profileId,
  review,
  again,
  completeMinuteAllowance,
  minHour,
  requestId,
  ...side
}: BookedLessonProps) {
  const dispatch = useAppDispatch();
  const { id, booking_slot_status_id: status, start_date_time, end_date_time } = booking;
  const { startMinuteAllowance, endMinuteAllowance } = booking;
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
      viewer={viewer}
      call={{
        status,
        startDateTime: start_date_time,
        endDateTime: end_date_time,
        startMinuteAllowance,
        endMinuteAllowance,
        completeMinuteAllowance,
        minHour,
      }}
      change={step => askToChange(step, () => change(step))}
      enter={mode => void dispatch(enterLesson({ bookingSlotId: id }, mode, { isViewSmartboardOnly: status === 'CP' }))}
      openTimeChanges={openTimeChanges}
      newRequest={newRequest && { id: newRequest.id, name }}
      requestId={requestId}
      head={
        <LessonHead
          {...side}
          isStudent={viewer === 'teacher'}
          status={status}
          start_date_time={start_date_time}
          end_date_time={end_date_time}
          reference={booking.reference_id}
        />
      }
      gifts={<GiftReceived bookingSlotId={id} />}
      afterwards={
        <LessonAfterwards booking={booking} by={viewer} profileId={profileId} review={review} again={again} />
      }
    />
  );
}
