import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { COLOR, space } from '@/constants/theme';

type PriceRowProps = {
  label: string;
  value: string;
  isTotal?: boolean;
  /** A lower price follows. */
  isReplaced?: boolean;
};

export function PriceRow({ label, value, isTotal = false, isReplaced = false }: PriceRowProps) {
  const kind = isTotal ? 'subtitle' : 'body';
  return (
    <View style={styles.row}>
      <Text kind={kind} style={styles.label}>
        {label}
      </Text>
      <Text kind={kind} style={isReplaced && styles.replaced}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: space.m },
  label: { flex: 1 },
  replaced: { color: COLOR.ERROR_TEXT, textDecorationLine: 'line-through' },
});
