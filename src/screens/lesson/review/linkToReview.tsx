import { Stars } from '@/components/basics/Stars';
import { Text } from '@/components/basics/Text';
import type { IconName } from '@/components/basics/Icon';
import type { ListRowProps } from '@/components/list/ListRow';

type Written = { rating?: number | null; review_text?: string | null };

/** A row that leads to a review and shows what is written already. */
export const linkToReview = (
  icon: IconName,
  title: string,
  { rating, review_text }: Written,
  onPress: () => void,
): ListRowProps => ({
  picture: icon,
  title,
  notes: [
    rating ? <Stars key="stars" rating={rating} /> : null,
    review_text ? (
      <Text key="text" kind="note" numberOfLines={1}>
        {review_text}
      </Text>
    ) : null,
  ],
  onPress,
});
