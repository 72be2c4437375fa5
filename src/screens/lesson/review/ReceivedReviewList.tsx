import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ReceivedMeetReview } from '@/api/meet';
import { Button } from '@/components/basics/Button';
import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Avatar } from '@/components/people/Avatar';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formatName } from '@/utils/people/names';

/** What others think of the user after a meet: the first review, and the rest when asked for. */
export function ReceivedReviewList({ reviews = [] }: { reviews?: ReceivedMeetReview[] }) {
  const [isOpen, setOpen] = useState(false);
  if (!reviews.length) return null;
  return (
    <SolidItemContainer>
      <Text kind="strong">{labels.reviewsAbtYou}</Text>
      {reviews.slice(0, isOpen ? undefined : 1).map(review => (
        <Received key={review.meet_review_id} review={review} />
      ))}
      {reviews.length > 1 ? (
        <Button
          kind="plain"
          icon={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
          title={isOpen ? labels.viewLess : labels.viewMore}
          onPress={() => setOpen(!isOpen)}
          canRepeat
        />
      ) : null}
    </SolidItemContainer>
  );
}

function Received({ review }: { review: ReceivedMeetReview }) {
  const name = formatName(review.reviewer_first_name, review.reviewer_last_name);
  return (
    <View style={styles.review}>
      <Avatar uri={review.reviewer_avatar_url} name={name} size="s" />
      <View style={styles.texts}>
        <Text kind="strong">{name}</Text>
        {review.rating ? <Stars rating={review.rating} /> : null}
        {review.review_text ? <Text>{review.review_text}</Text> : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  review: { flexDirection: 'row', gap: space.s },
  texts: { flex: 1, gap: space.xs },
});
