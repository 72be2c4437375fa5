import { useState } from 'react';
import { getPrivateLessonSlotByLessonId, openPrivateLesson } from '@/actions/lesson/cards';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector, type State } from '@/store';
import { isOwnUser } from '@/store/selectors';
import { getPrivateLessonStatus } from '@/utils/lesson/lessonTimes';
import { alert } from '@/utils/platform/alert';
import { LessonCard, MissingCard } from './LessonCard';
import { useCard } from './useCard';

const privateLessons = {
  cards: (state: State) => state.lesson.privateLessons,
  load: getPrivateLessonSlotByLessonId,
  statusOf: getPrivateLessonStatus,
};

/** The lesson that a teacher offers in a message. A press opens it, to be booked or taken back. */
export function PrivateLessonItem({ lessonId, teacherName }: { lessonId: number; teacherName: string }) {
  const dispatch = useAppDispatch();
  const { item: slot, status: known, ...rest } = useCard(lessonId, privateLessons);
  const [isTooLate, setTooLate] = useState(false);
  const isTeacher = useAppSelector(state => isOwnUser(state, slot?.teacherUserId));
  if (!slot) return <MissingCard {...rest} notFound={labels.lessonSlotNotFound} />;

  const status = isTooLate ? 'expired' : known;
  const isOpen = status === 'pendingBooking';
  const press = () => {
    if (getPrivateLessonStatus(slot, new Date()) !== 'expired')
      return dispatch(openPrivateLesson({ lessonId, teacherName }));
    setTooLate(true);
    alert(labels.expired, messages.thisLessonHasExpired);
  };
  return (
    <LessonCard
      icon="book"
      color={COLOR.COBALT_BLUE}
      start={slot.start_time}
      end={slot.end_time}
      status={isOpen && !isTeacher ? 'bookLesson' : status}
      onPress={isOpen ? press : undefined}
    />
  );
}
