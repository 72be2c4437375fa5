import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';

type FavouriteButtonProps = {
  isFavourite: boolean;
  onPress: () => void;
  /** Of the empty heart. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** The heart by which students keep a teacher. */
export const FavouriteButton = ({ isFavourite, onPress, color = COLOR.SYSTEM_GRAY, style }: FavouriteButtonProps) => (
  <Touchable
    role="switch"
    aria-checked={isFavourite}
    aria-label={labels.favourite}
    onPress={onPress}
    style={[styles.button, style]}
  >
    <Icon name={isFavourite ? 'favorite' : 'favorite-border'} size={28} color={isFavourite ? COLOR.RED : color} />
  </Touchable>
);

const styles = StyleSheet.create({
  button: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
