import { StyleSheet, View } from 'react-native';
import { COLOR, pictureSize, radius } from '@/constants/theme';
import { Text } from '@/components/basics/Text';
import { Avatar, type AvatarProps } from './Avatar';

const PLACES = 4;

/** Several people in the place of one picture. Of many the last circle tells how many more there are. */
export function GroupPicture({ people }: { people: readonly Pick<AvatarProps, 'uri' | 'name'>[] }) {
  const shown = people.length > PLACES ? people.slice(0, PLACES - 1) : people;
  const more = people.length - shown.length;
  return (
    <View accessible role="img" aria-label={people.map(({ name }) => name).join(', ')} style={styles.group}>
      {shown.map((person, place) => (
        <Avatar key={place} {...person} size="xs" />
      ))}
      {more ? (
        <View style={styles.more}>
          <Text kind="caption" allowFontScaling={false} style={styles.count}>
            +{more}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  group: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'center',
    width: pictureSize.m,
    height: pictureSize.m,
  },
  more: {
    width: pictureSize.xs,
    height: pictureSize.xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SYSTEM_LIGHT_GRAY,
  },
  count: { fontSize: 10 },
});
