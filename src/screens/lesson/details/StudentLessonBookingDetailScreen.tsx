import { bookLessonAgain } from '@/actions/lesson/again';
import { getStudentLessonBookingSlotDetails } from '@/actions/lesson/lesson';
import { useAppDispatch, useAppSelector } from '@/store';
import { open, type SceneProps } from '@/utils/navigation';
import { BookedLesson } from './BookedLesson';
import { OpenedLesson } from './OpenedLesson';

/** A booked lesson as its student sees it. */
export function StudentLessonBookingDetailScreen({
  route: {
    params: { id, bookingSlotChangeRequestId },
  },
}: SceneProps<'studentLessonBookingDetailScreen'>) {
  const dispatch = useAppDispatch();
  const opened = useAppSelector(state => state.lesson.studentBookingSlotDetail);
  return (
    <OpenedLesson
      record={opened.id === id ? opened : null}
      load={() => dispatch(getStudentLessonBookingSlotDetails({ id }))}
    >
      {booking => (
        <BookedLesson
          booking={booking}
          viewer="student"
          person={{
            firstName: booking.teacherFirstName,
            lastName: booking.teacherLastName,
            avatarUrl: booking.teacherAvatarUrl,
          }}
          profileId={booking.teach_profile_id}
          openProfile={() => open('profilePreviewScreen', { teachId: booking.teach_profile_id })}
          minHour={booking.studentCancelLateBookingHour}
          requestId={bookingSlotChangeRequestId}
          review={booking.teacherReview}
          again={() => void dispatch(bookLessonAgain(booking))}
        />
      )}
    </OpenedLesson>
  );
}
