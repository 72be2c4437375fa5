import { getLessonRequestById, openLessonRequest } from '@/actions/lesson/cards';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useAppDispatch, type State } from '@/store';
import { getLessonRequestStatus } from '@/utils/lesson/lessonTimes';
import { LessonCard, MissingCard } from './LessonCard';
import { useCard } from './useCard';

const lessonRequests = {
  cards: (state: State) => state.lesson.lessonRequests,
  load: getLessonRequestById,
  statusOf: getLessonRequestStatus,
};

/** The lesson that a student asks for in a message. A press opens the request. */
export function LessonRequestItem({ lessonRequestId }: { lessonRequestId: number }) {
  const dispatch = useAppDispatch();
  const { item: request, status, ...rest } = useCard(lessonRequestId, lessonRequests);
  if (!request) return <MissingCard {...rest} notFound={labels.lessonRequestNotFound} />;
  return (
    <LessonCard
      icon="post-add"
      color={COLOR.DARK_ORANGE}
      start={request.start_date_time}
      end={request.end_date_time}
      status={status}
      onPress={() => dispatch(openLessonRequest({ lessonRequestId }))}
    />
  );
}
