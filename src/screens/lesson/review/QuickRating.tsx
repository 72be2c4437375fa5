import { View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { StarPicker } from '@/components/form/StarPicker';
import { labels } from '@/i18n/labels';

type QuickRatingProps = {
  /** What is rated. */
  label: string;
  rating?: number | null;
  rate: (rating: number) => void;
  /** Opens the form for a whole review. */
  write: () => void;
};

/** Five stars to press, and a way to say more. */
export const QuickRating = ({ label, rating, rate, write }: QuickRatingProps) => (
  <View>
    <Text kind="strong" style={{ textAlign: 'center' }}>
      {label}
    </Text>
    <StarPicker label={label} value={rating ?? 0} onChange={rate} />
    <Button kind="plain" title={labels.writeAReview} onPress={write} />
  </View>
);
