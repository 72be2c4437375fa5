import { submitLessonReview } from '@/actions/lesson/reviews';
import { OpinionForm } from '@/components/people/OpinionForm';
import { labels } from '@/i18n/labels';
import { back, type SceneProps } from '@/utils/navigation';

/** What one side of a lesson thinks of the other, or of the call. */
export function WriteReviewScreen({
  route: {
    params: { label, rating, comment, anonymous, reviewType: type, lessonId, revieweeId, reviewerId },
  },
}: SceneProps<'writeReviewScreen'>) {
  return (
    <OpinionForm
      title={labels.writeAReview}
      label={label}
      before={{ rating, comment, anonymous: anonymous === 1 }}
      canBeAnonymous
      onDone={back}
      send={opinion => submitLessonReview({ ...opinion, type, lessonId, revieweeId, reviewerId })}
    />
  );
}
