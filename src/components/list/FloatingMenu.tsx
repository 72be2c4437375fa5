import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Icon } from '@/components/basics/Icon';
import type { Option } from '@/components/window/OptionRow';
import { Popover } from '@/components/window/Popover';

type FloatingMenuProps = { options: readonly (Option<string> & { onSelect: () => void })[] };

const BUTTON = 56;

/** The room that a list leaves free below its last row. */
export const FLOATING_MENU_ROOM = BUTTON + space.l;

/** The round button over the lower corner of a list, with what can be done there. */
export const FloatingMenu = ({ options }: FloatingMenuProps) => (
  <View style={styles.menu}>
    <Popover
      label={labels.more}
      trigger={
        <View style={styles.button}>
          <Icon name="add" size={28} color={COLOR.WHITE} />
        </View>
      }
      options={options}
      onSelect={({ onSelect }) => onSelect()}
    />
  </View>
);

const styles = StyleSheet.create({
  menu: { position: 'absolute', right: space.m, bottom: space.m },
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
