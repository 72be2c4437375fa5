import { getAuthoredMeetReviewList } from '@/actions/lesson/reviews';
import type { MeetReview } from '@/api/meet';
import { Icon } from '@/components/basics/Icon';
import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';
import { ListRow } from '@/components/list/ListRow';
import { PagedList } from '@/components/list/PagedList';
import { Avatar } from '@/components/people/Avatar';
import { Screen } from '@/components/screen/Screen';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { open, type SceneProps } from '@/utils/navigation';
import { formatName } from '@/utils/people/names';

/** Whom the user can review after a meet, with what is written already. */
export function MeetReviewListScreen({
  route: {
    params: { meetId, headerText },
  },
}: SceneProps<'meetReviewListScreen'>) {
  const dispatch = useAppDispatch();
  const { reviews } = useAppSelector(state => state.meet.meetReviews);
  return (
    <Screen title={headerText} canScroll={false}>
      <PagedList
        data={reviews.filter(({ meet_id }) => meet_id === meetId)}
        load={() => dispatch(getAuthoredMeetReviewList({ meetId }))}
        emptyText={labels.youHaveNotWrittenAnyReview}
        renderItem={({ item }) => <AuthoredReview review={item} />}
      />
    </Screen>
  );
}

const MAX_TEXT = 150;

function AuthoredReview({ review }: { review: MeetReview }) {
  const name = formatName(review.reviewee_first_name, review.reviewee_last_name);
  const text = review.review_text ?? '';
  const written = [
    review.rating ? <Stars key="stars" rating={review.rating} /> : null,
    text.length > MAX_TEXT ? `${text.slice(0, MAX_TEXT)}...` : text,
  ];
  const nothingYet = [
    <Text key="none" kind="note" style={{ fontStyle: 'italic' }}>
      {labels.youHaveNotWrittenAnyReview}
    </Text>,
  ];
  return (
    <ListRow
      picture={<Avatar uri={review.reviewee_avatar_url} name={name} />}
      title={fillIn(labels.reviewForN, name)}
      notes={review.meet_review_id ? written : nothingYet}
      value={<Icon name="edit" color={COLOR.QUIET_TEXT} />}
      onPress={() => open('writeMeetReviewScreen', { review, reviewType: 'mr' })}
      leadsOn={false}
    />
  );
}
