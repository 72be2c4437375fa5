import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { COLOR, pictureSize } from '@/constants/theme';
import { AvatarPicture } from '@/img/AvatarPicture';
import { isOwnPhoto } from '@/utils/form/checks';
import { initialsOf } from '@/utils/people/names';
import { Text } from '@/components/basics/Text';
import { Picture } from '@/components/media/Picture';

export type AvatarProps = {
  uri?: string | null;
  /** Of a person: its initials stand in where there is no picture. */
  name?: string;
  size?: keyof typeof pictureSize;
  of?: 'person' | 'school';
  /** Of the drawn figure. */
  color?: string;
  /** Puts a coloured ring around it, which takes no room. */
  isFeatured?: boolean;
  /** What a control says that shows nothing else. */
  label?: string;
};

/** The round picture of a person or a school; without a name a drawn figure stands in for it. */
export function Avatar({ uri, name, size = 'm', of, color, isFeatured = false, label }: AvatarProps) {
  const width = pictureSize[size];
  const round = (side: number) => ({ width: side, height: side, borderRadius: side / 2 });
  const picture = (
    <Picture
      uri={isOwnPhoto(uri) ? uri : null}
      label={label}
      fallback={name ? <Initials name={name} size={width} /> : <AvatarPicture of={of} size={width} color={color} />}
      style={round(width)}
    />
  );
  if (!isFeatured) return picture;
  return (
    <LinearGradient
      colors={ringColors}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.ring, styles.outer, round(width + 8)]}
    >
      <View style={[styles.ring, styles.inner, round(width + 4)]}>{picture}</View>
    </LinearGradient>
  );
}

/** A name has the same colour everywhere. */
function Initials({ name, size }: { name: string; size: number }) {
  const letters = [...name.toUpperCase()];
  const sum = letters.reduce((sum, letter) => sum + (letter.codePointAt(0) ?? 0), 0);
  return (
    <View aria-hidden style={[styles.initials, { backgroundColor: grounds[sum % grounds.length] }]}>
      <Text allowFontScaling={false} style={[styles.letters, { fontSize: size * 0.4, lineHeight: size * 0.5 }]}>
        {initialsOf(name).toUpperCase()}
      </Text>
    </View>
  );
}

/** White letters can be read on each. */
const grounds = ['#B5483A', '#9A5B13', '#6B7218', '#3C7D3F', '#14787A', '#2E6DA4', '#5A5FB0', '#8A4A9E', '#A8406F'];

const ringColors = [COLOR.LUMARIS_RED, COLOR.LUMARIS_SECOND, COLOR.LUMARIS_THIRD, COLOR.LUMARIS_RED] as const;

const styles = StyleSheet.create({
  initials: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  letters: { fontWeight: '600', color: COLOR.WHITE },
  ring: { alignItems: 'center', justifyContent: 'center' },
  outer: { margin: -4 },
  inner: { backgroundColor: COLOR.WHITE },
});
