import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space, TOUCH_SIZE } from '@/constants/theme';
import { Text } from '@/components/basics/Text';

type SheetHeaderProps = { title: string; left: ReactNode; right: ReactNode };

/** The head of a sheet that has controls beside its title. */
export const SheetHeader = ({ title, left, right }: SheetHeaderProps) => (
  <View style={styles.header}>
    <View style={styles.side}>{left}</View>
    <Text kind="subtitle" role="heading" style={styles.title}>
      {title}
    </Text>
    <View style={styles.side}>{right}</View>
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s, paddingBottom: space.s },
  side: { minWidth: TOUCH_SIZE, minHeight: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center' },
});
