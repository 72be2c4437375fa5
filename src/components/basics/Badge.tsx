import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { Icon, type IconName } from './Icon';
import { Text } from './Text';

type BadgeProps = { text: string | number; /** Behind the text. */ color: string; icon?: IconName };

/** A word or a number about something, on a colour: where a booking stands, how many there are. */
export function Badge({ text, color, icon }: BadgeProps) {
  const ink = isLight(color) ? COLOR.BLACK : COLOR.WHITE;
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      {icon ? <Icon name={icon} size={14} color={ink} /> : null}
      <Text kind="caption" style={[styles.text, { color: ink }]}>
        {text}
      </Text>
    </View>
  );
}

/** Whether white on the colour would have a contrast below 4.5, too little for small texts. */
function isLight(color: string) {
  const parts = color.startsWith('#')
    ? [1, 3, 5].map(place => parseInt(color.slice(place, place + 2), 16))
    : (color.match(/[\d.]+/g) ?? []).map(Number);
  const [red, green, blue] = parts.map(part => (part / 255) ** 2.2);
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue > 0.183;
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minWidth: 24,
    maxWidth: '100%',
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: radius.m,
  },
  text: { flexShrink: 1, textAlign: 'center', fontWeight: '600', textTransform: 'uppercase' },
});
