import { Image, StyleSheet, type ImageSourcePropType } from 'react-native';
import { INPUT } from '@/constants/theme';
import { Icon, type IconName } from '@/components/basics/Icon';
import { ListRow } from '@/components/list/ListRow';
import { Text } from '@/components/basics/Text';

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
export const OptionRow = ({ option: { label, icon, image }, isSelected, leadsOn = false, onPress }: OptionRowProps) => (
  <ListRow
    role={isSelected === undefined ? 'button' : 'radio'}
    aria-label={label}
    aria-checked={isSelected}
    picture={icon ?? (image ? <Image source={image} resizeMode="contain" style={styles.image} /> : null)}
    title={isSelected ? <Text kind="strong">{label}</Text> : label}
    value={isSelected ? <Icon name="check" size={20} color={INPUT.EDIT_BLUE} /> : null}
    leadsOn={leadsOn}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({ image: { width: 56, height: 36 } });
