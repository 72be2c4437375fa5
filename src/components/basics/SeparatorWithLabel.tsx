import { StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { Text } from './Text';

/** A line across, with a caption at its start. */
export function SeparatorWithLabel({ label }: { label?: string }) {
  return (
    <View style={styles.row}>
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
