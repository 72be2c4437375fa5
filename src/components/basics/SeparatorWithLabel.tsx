import { StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { Text } from './Text';

type SeparatorWithLabelProps = { label?: string; isCentred?: boolean };

/** A line across, with a caption at its start or in its middle. */
export function SeparatorWithLabel({ label, isCentred = false }: SeparatorWithLabelProps) {
  return (
    <View style={styles.row}>
      {isCentred ? <View style={styles.line} /> : null}
      {label ? (
        <Text kind="note" style={styles.label}>
          {label}
        </Text>
      ) : null}
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: space.s },
  label: { flexShrink: 1 },
  line: { flex: 1, minWidth: space.l, height: 1, backgroundColor: COLOR.SYSTEM_LIGHT_MID_GRAY },
});
