import { StyleSheet, View } from 'react-native';
import { COLOR, pictureSize } from '@/constants/theme';
import { Text } from '@/components/basics/Text';
import { Avatar, type AvatarProps } from './Avatar';

type AvatarGroupProps = { people: readonly Pick<AvatarProps, 'uri' | 'name'>[]; size?: AvatarProps['size'] };

const MAX_SHOWN = 4;

/** The people of a chat or a lesson, each partly behind the one before. Of many the last circle tells how many more there are. */
export function AvatarGroup({ people, size = 'm' }: AvatarGroupProps) {
  const width = pictureSize[size];
  const shown = people.length > MAX_SHOWN ? people.slice(0, MAX_SHOWN - 1) : people;
  const more = people.length - shown.length;
  const place = (index: number) => [
    styles.place,
    { borderRadius: width, marginLeft: index ? -width / 4 : 0, zIndex: MAX_SHOWN - index },
  ];
  return (
    <View accessible role="img" aria-label={people.map(({ name }) => name).join(', ')} style={styles.group}>
      {shown.map((person, index) => (
        <View key={index} style={place(index)}>
          <Avatar {...person} size={size} />
        </View>
      ))}
      {more ? (
        <View style={[place(shown.length), styles.more, { width: width + 2 * RING, height: width + 2 * RING }]}>
          <Text allowFontScaling={false} style={{ fontSize: width * 0.35, marginLeft: width / 5 }}>
            +{more}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/** Parts them from each other. */
const RING = 2;

const styles = StyleSheet.create({
  group: { flexDirection: 'row', alignItems: 'center' },
  place: { borderWidth: RING, borderColor: COLOR.WHITE },
  more: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.SYSTEM_LIGHT_GRAY },
});
