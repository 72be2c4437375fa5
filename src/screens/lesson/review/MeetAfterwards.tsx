import { rebookMeetAgain, recreateMeetAgain } from '@/actions/lesson/again';
import type { Meet } from '@/api/meet';
import { Button } from '@/components/basics/Button';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { meet as slice } from '@/reducers/meet';
import { useAppDispatch } from '@/store';
import { confirm } from '@/utils/confirm';
import { open } from '@/utils/navigation';
import { Afterwards } from './Afterwards';
import { linkToReview } from './linkToReview';
import { QuickRating } from './QuickRating';
import { ReceivedReviewList } from './ReceivedReviewList';

type MeetAfterwardsProps = { meet: Meet; isOver: boolean };

/** What the people of a meet think of it, once it has begun. */
export function MeetAfterwards({ meet, isOver }: MeetAfterwardsProps) {
  const dispatch = useAppDispatch();
  const { meet_id: meetId, is_creator: isHost, authoredReviews = [], meetQualityReview: quality } = meet;
  const rateOthers = isHost ? labels.rateStudent : labels.rateTeacher;

  const again = () => {
    if (isHost) confirm('', messages.recreateLesson, () => void dispatch(recreateMeetAgain(meet)));
    else void dispatch(rebookMeetAgain(meet));
  };
  const writeToOthers = () => {
    const [first, ...others] = authoredReviews;
    if (!others.length) return open('writeMeetReviewScreen', { review: first, reviewType: 'mr' });
    dispatch(slice.actions.updateMeetReviewsState({ prop: 'reviews', value: authoredReviews }));
    open('meetReviewListScreen', { meetId, headerText: rateOthers });
  };
  const rateCall = (rating = 0) =>
    open('writeMeetReviewScreen', {
      review: quality ?? { meet_id: meetId, rating, review_text: '' },
      reviewType: 'mqr',
    });

  const reviews = [
    ...(authoredReviews.length
      ? [linkToReview('thumb-up', rateOthers, summaryOf(authoredReviews), writeToOthers)]
      : []),
    linkToReview('headset', labels.rateCallQuality, quality ?? {}, () => rateCall()),
  ];

  return (
    <>
      <ReceivedReviewList reviews={meet.userReviews} />
      <Afterwards isMeet isOver={isOver} isHost={isHost} reviews={reviews} again={again}>
        {close => (
          <>
            {authoredReviews.length ? (
              <Button
                kind="outline"
                icon="thumb-up"
                title={labels.rate}
                onPress={() => {
                  close();
                  writeToOthers();
                }}
              />
            ) : null}
            <QuickRating
              label={labels.rateCallQuality}
              rating={quality?.rating}
              rate={rateCall}
              write={() => rateCall()}
            />
          </>
        )}
      </Afterwards>
    </>
  );
}

/** The only review, or how many of several are written. */
function summaryOf(reviews: NonNullable<Meet['authoredReviews']>) {
  if (reviews.length === 1) return reviews[0];
  const written = reviews.filter(({ meet_review_id }) => meet_review_id).length;
  return {
    review_text:
      written === reviews.length
        ? labels.youHaveRatedAllParticipants
        : fillIn(labels.youHaveRatedNOfTheParticipants, written, reviews.length),
  };
}
