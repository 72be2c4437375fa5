import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { COLOR, INPUT, space } from '@/constants/theme';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

/** `searchKey` is searched beside the label. */
export type Option<Key> = { key: Key; label: string; searchKey?: string; icon?: IconName; image?: ImageSourcePropType };

type OptionRowProps = {
  option: Omit<Option<unknown>, 'key'>;
  /** Left out in menus, whose options do something and aren't kept. */
  isSelected?: boolean;
  /** Another list follows. */
  leadsOn?: boolean;
  onPress: () => void;
};

/** An option as menus and lists of options show it. */
export function OptionRow({ option: { label, icon, image }, isSelected, leadsOn = false, onPress }: OptionRowProps) {
  return (
    <Touchable
      role={isSelected === undefined ? 'button' : 'radio'}
      aria-label={label}
      aria-checked={isSelected}
      onPress={onPress}
      style={styles.option}
    >
      {icon ? <Icon name={icon} color={COLOR.QUIET_TEXT} /> : null}
      {image ? <Image source={image} resizeMode="contain" style={styles.image} /> : null}
      <View style={styles.text}>
        <Text kind={isSelected ? 'strong' : 'body'}>{label}</Text>
      </View>
      {isSelected ? <Icon name="check" size={20} color={INPUT.EDIT_BLUE} /> : null}
      {leadsOn ? <Icon name="chevron-right" color={COLOR.QUIET_TEXT} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 48,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  image: { width: 56, height: 36 },
  text: { flex: 1 },
});
