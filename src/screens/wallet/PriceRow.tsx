import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { space } from '@/constants/theme';

type PriceRowProps = { label: string; value: string; isTotal?: boolean };

export function PriceRow({ label, value, isTotal = false }: PriceRowProps) {
  const kind = isTotal ? 'subtitle' : 'body';
  return (
    <View style={styles.row}>
      <Text kind={kind} style={styles.label}>
        {label}
      </Text>
      <Text kind={kind}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: space.m },
  label: { flex: 1 },
});
