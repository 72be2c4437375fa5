import { StyleSheet, View } from 'react-native';
import type { LessonReview } from '@/api/lesson';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { Skeleton } from '@/components/basics/Skeleton';
import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';

type SingleReviewProps = { review?: Pick<LessonReview, 'rating' | 'review_text'> | null; isLoading?: boolean };

/** What somebody thought of one lesson. */
export function SingleReview({ review, isLoading = false }: SingleReviewProps) {
  if (isLoading)
    return (
      <View style={styles.review}>
        <Skeleton height={30} />
        <Skeleton height={60} />
      </View>
    );
  if (!review) return null;
  const isEmpty = isEmptyOrWhiteSpace(review.review_text);
  return (
    <View style={styles.review}>
      <View style={styles.title}>
        <Text kind="strong">{labels.review}</Text>
        <Stars rating={review.rating} size={20} />
      </View>
      <Text kind={isEmpty ? 'note' : 'body'}>{isEmpty ? labels.na : review.review_text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  review: { alignSelf: 'stretch', gap: space.s },
  title: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: space.m,
  },
});
