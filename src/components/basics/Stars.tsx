import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { Icon } from './Icon';

type StarsProps = { /** 0 to 5, also as the server's text. */ rating: number | string; size?: number };

/** A rating that was given, to the nearest half star. */
export function Stars({ rating, size = 18 }: StarsProps) {
  const value = Math.round(Number(rating) * 10) / 10 || 0;
  const signOf = (star: number) => (value >= star - 0.25 ? 'star' : value >= star - 0.75 ? 'star-half' : 'star-border');
  return (
    <View accessible role="img" aria-label={fillIn(labels.nOfFiveStars, value)} style={styles.row}>
      {[1, 2, 3, 4, 5].map(star => (
        <Icon key={star} name={signOf(star)} size={size} color={COLOR.GOLD} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
