import { createLessonAgain } from '@/actions/lesson/again';
import { getTeacherLessonBookingSlotDetails, updateLessonState } from '@/actions/lesson/lesson';
import type { TeacherBookingDetail } from '@/api/lesson';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { incomeOf } from '@/utils/lesson/incomeOf';
import { open, type SceneProps } from '@/utils/navigation';
import { getFullname } from '@/utils/people/names';
import { BookedLesson } from './BookedLesson';
import { OpenedLesson } from './OpenedLesson';

/** A booked lesson as its teacher sees it. */
export function TeacherLessonBookingDetailScreen({
  route: {
    params: { id, bookingSlotChangeRequestId },
  },
}: SceneProps<'teacherLessonBookingDetailScreen'>) {
  const dispatch = useAppDispatch();
  const opened = useAppSelector(state => state.lesson.teacherBookingSlotDetail);
  return (
    <OpenedLesson
      record={opened.id === id ? opened : null}
      load={() => dispatch(getTeacherLessonBookingSlotDetails({ id }))}
    >
      {booking => (
        <BookedLesson
          booking={booking}
          viewer="teacher"
          person={{
            firstName: booking.studentFirstName,
            lastName: booking.studentLastName,
            avatarUrl: booking.studentAvatarUrl,
          }}
          profileId={booking.learn_profile_id}
          openProfile={() => open('profilePreviewScreen', { learnId: booking.learn_profile_id })}
          completeMinuteAllowance={booking.completeMinuteAllowance}
          shareUrl={booking.shareUrl}
          income={incomeOf(booking)}
          requestId={bookingSlotChangeRequestId}
          review={booking.studentReview}
          again={() =>
            confirm('', questionFor(booking), () => {
              // What asks about another lesson has its answer.
              dispatch(updateLessonState({ prop: 'ratingPopUp', value: false }));
              void dispatch(createLessonAgain(booking));
            })
          }
        />
      )}
    </OpenedLesson>
  );
}

const questionFor = ({ studentFirstName, studentLastName }: TeacherBookingDetail) =>
  fillIn(messages.sameLesson, getFullname(studentFirstName, studentLastName));
