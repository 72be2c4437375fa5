import { StyleSheet, View } from 'react-native';
import { Badge } from '@/components/basics/Badge';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { COLOR, MAX_CONTENT_WIDTH, radius, space } from '@/constants/theme';

/** An entry that leads nowhere is left out. */
export type MenuEntry = { icon: IconName; title: string; color: string; badge?: string | false; onPress?: () => void };

/** What people come for most, four in a row. */
export const HomeMenu = ({ entries }: { entries: readonly MenuEntry[] }) => (
  <View style={styles.menu}>
    {entries
      .filter(({ onPress }) => onPress)
      .map(({ icon, title, color, badge, onPress }) => (
        <TouchableOpacityDebounce key={title} onPress={onPress} style={styles.entry}>
          <View style={[styles.circle, { backgroundColor: color }]}>
            <Icon name={icon} size={30} color={COLOR.WHITE} />
          </View>
          {badge ? (
            <View style={styles.badge}>
              <Badge text={badge} color={COLOR.BLUE} />
            </View>
          ) : null}
          <Text kind="caption" style={styles.title}>
            {title}
          </Text>
        </TouchableOpacityDebounce>
      ))}
  </View>
);

const styles = StyleSheet.create({
  menu: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: space.m,
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH,
    alignSelf: 'center',
    paddingTop: space.m,
  },
  entry: { width: '25%', alignItems: 'center', gap: space.xs, paddingHorizontal: 2 },
  circle: { width: 60, height: 60, alignItems: 'center', justifyContent: 'center', borderRadius: radius.round },
  badge: { position: 'absolute', top: -space.xs, left: '55%' },
  title: { textAlign: 'center', color: COLOR.BLACK },
});
