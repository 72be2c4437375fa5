import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';

/** A ticket of two parts, punched where they would be torn apart. */
export const Ticket = ({ top, bottom }: { top: ReactNode; bottom: ReactNode }) => (
  <View style={styles.ticket}>
    <View style={styles.part}>{top}</View>
    <View style={styles.seam}>
      <View style={[styles.hole, styles.left]} />
      <View style={styles.dashes} />
      <View style={[styles.hole, styles.right]} />
    </View>
    <View style={styles.part}>{bottom}</View>
  </View>
);

const HOLE = 28;

const styles = StyleSheet.create({
  ticket: { overflow: 'hidden', borderRadius: radius.l, backgroundColor: COLOR.WHITE },
  part: { alignItems: 'center', gap: space.m, padding: space.l },
  seam: { height: HOLE, marginVertical: -space.s, justifyContent: 'center' },
  // As the ground of a screen.
  hole: {
    position: 'absolute',
    width: HOLE,
    height: HOLE,
    borderRadius: HOLE / 2,
    backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY,
  },
  left: { left: -HOLE / 2 },
  right: { right: -HOLE / 2 },
  dashes: {
    height: 0,
    marginHorizontal: HOLE,
    borderTopWidth: 2,
    borderStyle: 'dashed',
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
});
