import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR, INPUT, space, TOUCH_SIZE } from '@/constants/theme';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';
import { TouchableOpacityDebounce } from './TouchableOpacityDebounce';

type ButtonProps = {
  title: string;
  onPress?: () => void;
  /** One `primary` button a screen, for what the screen is there for. `plain` is a text to press. */
  kind?: 'primary' | 'outline' | 'plain';
  icon?: IconName;
  /** Fills the primary button; colours text and line of the others. */
  color?: string;
  isDisabled?: boolean;
  /** Every press counts, also a quick second one. */
  canRepeat?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function Button({
  title,
  onPress,
  kind = 'primary',
  icon,
  color,
  isDisabled = false,
  canRepeat = false,
  style,
}: ButtonProps) {
  const Area = canRepeat ? Touchable : TouchableOpacityDebounce;
  const isFilled = kind === 'primary';
  const ink = isDisabled
    ? COLOR.QUIET_TEXT
    : isFilled
      ? COLOR.WHITE
      : (color ?? (kind === 'plain' ? INPUT.EDIT_BLUE : COLOR.BLACK));

  return (
    <Area
      onPress={onPress}
      disabled={isDisabled}
      style={[
        styles.button,
        kind === 'plain' && styles.plain,
        kind === 'outline' && {
          borderWidth: 1,
          borderColor: isDisabled ? COLOR.SYSTEM_MID_GRAY : (color ?? COLOR.SYSTEM_GRAY),
          backgroundColor: color ? undefined : COLOR.WHITE,
        },
        isFilled && { backgroundColor: isDisabled ? COLOR.SYSTEM_LIGHT_GRAY : (color ?? COLOR.LUMARIS_RED) },
        style,
      ]}
    >
      {icon ? <Icon name={icon} size={20} color={ink} /> : null}
      <View style={styles.text}>
        <Text kind={kind === 'plain' ? 'body' : 'strong'} style={[styles.caption, { color: ink }]}>
          {title}
        </Text>
      </View>
    </Area>
  );
}

const HEIGHT = 48;

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    minHeight: HEIGHT,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: HEIGHT / 2,
  },
  plain: { minHeight: TOUCH_SIZE, paddingHorizontal: space.s },
  text: { flexShrink: 1 },
  caption: { textAlign: 'center' },
});
