import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, MAX_CONTENT_WIDTH, radius, space } from '@/constants/theme';
import { Badge } from './Badge';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';
import { TouchableOpacityDebounce } from './TouchableOpacityDebounce';

export type RoundButtonProps = {
  title: string;
  icon: IconName;
  /** Behind a white icon; without it the button is white. */
  color?: string;
  badge?: string | false;
  isDisabled?: boolean;
  onPress?: () => void;
};

/** One way of several in a `RoundMenu`: a picture with its name below. */
export const RoundButtonWithIcon = ({ title, icon, color, badge, isDisabled, onPress }: RoundButtonProps) => (
  <TouchableOpacityDebounce onPress={onPress} disabled={isDisabled} style={styles.button}>
    <View style={[styles.circle, isDisabled ? styles.disabled : color ? { backgroundColor: color } : styles.white]}>
      <Icon name={icon} size={30} color={isDisabled ? COLOR.SYSTEM_GRAY : color ? COLOR.WHITE : COLOR.LIGHT_BLACK} />
    </View>
    {badge ? (
      <View style={styles.badge}>
        <Badge text={badge} color={COLOR.BLUE} />
      </View>
    ) : null}
    {/* Long words have just room enough. */}
    <Text kind="caption" maxFontSizeMultiplier={1.2} style={[styles.title, isDisabled && styles.quiet]}>
      {title}
    </Text>
  </TouchableOpacityDebounce>
);

/** Round buttons, four in a row. */
export const RoundMenu = ({ children }: { children: ReactNode }) => <View style={styles.menu}>{children}</View>;

const styles = StyleSheet.create({
  menu: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: space.m,
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
  },
  button: { width: '25%', alignItems: 'center', gap: space.xs, paddingHorizontal: 2 },
  circle: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: radius.round },
  white: { borderWidth: 1, borderColor: COLOR.SYSTEM_LIGHT_MID_GRAY, backgroundColor: COLOR.WHITE },
  disabled: { backgroundColor: COLOR.SYSTEM_LIGHT_GRAY },
  badge: { position: 'absolute', top: -space.xs, left: '55%' },
  title: { textAlign: 'center', color: COLOR.BLACK },
  quiet: { color: COLOR.QUIET_TEXT },
});
