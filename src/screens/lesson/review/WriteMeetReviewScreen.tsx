import { submitMeetQualityReview, submitMeetReview } from '@/actions/lesson/reviews';
import type { MeetQualityReview, MeetReview } from '@/api/meet';
import { OpinionForm } from '@/components/people/OpinionForm';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { back, type SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';

/** What somebody thinks of another one in a meet, or of its call. */
export const WriteMeetReviewScreen = ({ route: { params } }: SceneProps<'writeMeetReviewScreen'>) =>
  params.reviewType === 'mr' ? <PersonReview {...params.review} /> : <CallReview {...params.review} />;

const writtenIn = ({ rating, review_text, ...review }: MeetReview | MeetQualityReview) => ({
  rating: rating ?? 0,
  comment: review_text ?? '',
  anonymous: 'anonymous' in review && Boolean(review.anonymous),
});

function PersonReview(review: MeetReview) {
  const name = formatName(review.reviewee_first_name, review.reviewee_last_name);
  return (
    <OpinionForm
      title={labels.writeAReview}
      label={fillIn(labels.reviewForN, name)}
      person={{ name, uri: review.reviewee_avatar_url }}
      before={writtenIn(review)}
      canBeAnonymous
      onDone={back}
      send={({ comment: reviewText, ...opinion }) =>
        submitMeetReview({
          ...opinion,
          reviewText,
          meetReviewId: review.meet_review_id,
          meetId: review.meet_id,
          meetReviewTypeId: review.meet_review_type_id,
          forUserId: review.reviewee_user_id,
        })
      }
    />
  );
}

const CallReview = (review: MeetQualityReview) => (
  <OpinionForm
    title={labels.writeAReview}
    label={labels.rateCallQuality}
    before={writtenIn(review)}
    onDone={back}
    send={({ rating, comment: reviewText }) =>
      submitMeetQualityReview({
        rating,
        reviewText,
        meetQualityReviewId: review.meet_quality_review_id,
        meetId: review.meet_id,
      })
    }
  />
);
