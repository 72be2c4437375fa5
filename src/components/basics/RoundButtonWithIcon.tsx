import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';
import { TouchableOpacityDebounce } from './TouchableOpacityDebounce';

type RoundButtonWithIconProps = { title: string; icon: IconName; color?: string; onPress?: () => void };

/** One way of a grid of ways: a picture with its name below. */
export function RoundButtonWithIcon({ title, icon, color = COLOR.LIGHT_BLACK, onPress }: RoundButtonWithIconProps) {
  return (
    <TouchableOpacityDebounce onPress={onPress} style={styles.button}>
      <View style={styles.circle}>
        <Icon name={icon} size={30} color={color} />
      </View>
      <Text kind="small" style={styles.title}>
        {title}
      </Text>
    </TouchableOpacityDebounce>
  );
}

const styles = StyleSheet.create({
  button: { width: 92, alignItems: 'center', gap: space.s },
  circle: {
    width: 64,
    height: 64,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.WHITE,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_LIGHT_MID_GRAY,
  },
  title: { textAlign: 'center' },
});
