import { StyleSheet, View } from 'react-native';
import { COLOR, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';

type StarPickerProps = {
  /** What is rated, for screen readers. */ label: string;
  /** 0 before a star was chosen. */ value: number;
  onChange: (rating: number) => void;
};

/** Five stars to rate with. `Stars` shows a rating that was given. */
export const StarPicker = ({ label, value, onChange }: StarPickerProps) => (
  <View role="radiogroup" aria-label={label} style={styles.row}>
    {[1, 2, 3, 4, 5].map(star => (
      <Touchable
        key={star}
        role="radio"
        aria-checked={star === value}
        aria-label={fillIn(labels.nOfFiveStars, star)}
        onPress={() => onChange(star)}
        style={styles.star}
      >
        <Icon name={star <= value ? 'star' : 'star-border'} size={40} color={COLOR.GOLD} />
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  star: { minWidth: TOUCH_SIZE, minHeight: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
