import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type Row = { title: string; icon?: IconName; image?: ImageSourcePropType; onPress?: () => void };

/** Groups of rows that lead on to somewhere. */
export function LinkGroups({ groups }: { groups: readonly (readonly Row[])[] }) {
  return (
    <View style={styles.groups}>
      {groups.map((rows, group) => (
        <View key={group} style={styles.group}>
          {rows.map(({ title, icon, image, onPress }, place) => (
            <Touchable
              key={title}
              role={onPress ? 'button' : undefined}
              disabled={!onPress}
              onPress={onPress}
              style={[styles.row, place > 0 && styles.rule]}
            >
              {icon ? <Icon name={icon} color={COLOR.QUIET_TEXT} /> : null}
              {image ? <Image source={image} style={styles.image} /> : null}
              <View style={styles.title}>
                <Text>{title}</Text>
              </View>
              {onPress ? <Icon name="chevron-right" color={COLOR.SYSTEM_GRAY} /> : null}
            </Touchable>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { alignSelf: 'stretch', gap: space.m },
  group: { borderRadius: radius.m, backgroundColor: COLOR.WHITE, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 52,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  rule: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: COLOR.SYSTEM_MID_GRAY },
  image: { width: 28, height: 28, borderRadius: radius.s },
  title: { flex: 1 },
});
