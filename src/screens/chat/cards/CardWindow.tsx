import { closeCard, recordOf } from '@/actions/lesson/cards';
import { LessonRequestPreviewModal } from './LessonRequestPreviewModal';
import { useAppDispatch, useAppSelector } from '@/store';
import { PrivateLessonBookingModal } from './PrivateLessonBookingModal';

/** Lies over the chat and shows what was opened by its card, which may be scrolled away meanwhile. */
export function CardWindow() {
  const dispatch = useAppDispatch();
  const { isVisible, lessonId, lessonRequestId, teacherName } = useAppSelector(state => state.lesson.openedCard);
  const slot = useAppSelector(state => recordOf(state.lesson.privateLessons[lessonId]));
  const lessonRequest = useAppSelector(state => recordOf(state.lesson.lessonRequests[lessonRequestId]));
  const opening = { isVisible, onClose: () => dispatch(closeCard()) };
  return lessonId ? (
    <PrivateLessonBookingModal {...opening} slot={slot} teacherName={teacherName} />
  ) : (
    <LessonRequestPreviewModal {...opening} lessonRequest={lessonRequest} />
  );
}
