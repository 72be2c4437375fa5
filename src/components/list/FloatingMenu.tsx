import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Icon } from '@/components/basics/Icon';
import type { Option } from '@/components/window/OptionRow';
import { Popover } from '@/components/window/Popover';
import { RoomBelow, useRoomBelow } from '@/components/screen/RoomBelow';

type FloatingMenuProps = {
  /** One that leads nowhere is left out. */
  options: readonly (Option<string> & { onSelect?: () => void })[];
  /** The list that it lies over. */
  children: ReactNode;
};

const BUTTON = 56;

/** A round button over the lower corner of a list, with what can be done there. The list leaves room below its last row. */
export function FloatingMenu({ options, children }: FloatingMenuProps) {
  const room = useRoomBelow();
  const ways = options.filter(({ onSelect }) => onSelect);
  if (!ways.length) return children;
  return (
    <View style={styles.fill}>
      <RoomBelow value={room + BUTTON + space.m}>{children}</RoomBelow>
      <View style={[styles.menu, { bottom: room + space.m }]}>
        <Popover
          label={labels.more}
          trigger={
            <View style={styles.button}>
              <Icon name="add" size={28} color={COLOR.WHITE} />
            </View>
          }
          options={ways}
          onSelect={({ onSelect }) => onSelect?.()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  menu: { position: 'absolute', right: space.m },
  button: {
    width: BUTTON,
    height: BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.LUMARIS_RED,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
  },
});
