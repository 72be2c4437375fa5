import { timeChangesOfLesson } from '@/actions/lesson/timeChange';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { getUserId, isVMXTeacher } from '@/store/selectors';
import type { SceneProps } from '@/utils/navigation';
import { TimeChangeList } from './TimeChangeList';

/** The requests to move a lesson. Each side answers those of the other. */
export function BookingSlotChangeRequestListScreen({
  route: { params },
}: SceneProps<'bookingSlotChangeRequestListScreen'>) {
  const { bookingSlotId, otherUserName, otherUserAvatarUrl: avatarUrl } = params;
  const { changeRequestList } = useAppSelector(state => state.lesson.bookingSlotChangeRequests);
  const userId = useAppSelector(getUserId);
  const isTeacher = useAppSelector(isVMXTeacher);
  const opened = useAppSelector(({ lesson }) =>
    isTeacher ? lesson.teacherBookingSlotDetail : lesson.studentBookingSlotDetail,
  );
  const booking = opened.id === bookingSlotId ? opened : null;
  return (
    <TimeChangeList
      times={booking ?? { start_date_time: params.startDateTime, end_date_time: params.endDateTime }}
      minutes={params.duration}
      person={{ name: otherUserName, avatarUrl }}
      requests={changeRequestList
        .filter(({ booking_slot_id: id }) => id === bookingSlotId)
        .map(request => {
          const isOwn = request.requested_by_user_id === userId;
          const who = isOwn ? labels.you : isTeacher ? labels.yourStudent : labels.yourTeacher;
          return { ...request, isOwn, canAnswer: !isOwn, who, name: otherUserName, avatarUrl };
        })}
      status={booking?.booking_slot_status_id}
      couldChange={params.isAllowMakeChangeRequest}
      changes={timeChangesOfLesson(bookingSlotId)}
      openedId={params.bookingSlotChangeRequestId}
    />
  );
}
