import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { Text } from '@/components/basics/Text';

type SectionHeaderProps = {
  title?: string;
  /** Plain buttons at the right end, often an `EditButton`. Their texts end where the section does. */
  right?: ReactNode;
  /** Anything else at the right end. */
  value?: ReactNode;
  /** The small grey heading of a group in a list. */
  isQuiet?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Heads a section of a screen. */
export function SectionHeader({ title, right, value, isQuiet = false, style }: SectionHeaderProps) {
  return (
    <View style={[styles.row, isQuiet && styles.quiet, style]}>
      <View style={styles.title}>
        {title ? (
          <Text kind={isQuiet ? 'note' : 'subtitle'} role="heading" aria-level={2} style={isQuiet && styles.capitals}>
            {title}
          </Text>
        ) : null}
      </View>
      {value}
      {right ? <View style={styles.buttons}>{right}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', minHeight: 44, gap: space.s },
  quiet: {
    minHeight: 0,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY,
  },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginRight: -space.s },
  capitals: { textTransform: 'uppercase' },
});
