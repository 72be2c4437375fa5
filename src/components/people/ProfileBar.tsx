import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { useRoomBelow } from '@/components/screen/RoomBelow';

/** Stands below a public profile or a list, with the buttons for what follows from it. */
export function ProfileBar({ children }: { children: ReactNode }) {
  const room = useRoomBelow();
  return (
    <View style={[styles.bar, { paddingBottom: Math.max(room, space.s) }]}>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: space.s,
    backgroundColor: COLOR.WHITE,
    boxShadow: '0 -1px 4px rgba(0, 0, 0, 0.12)',
  },
  content: {
    flexDirection: 'row',
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
  },
});
