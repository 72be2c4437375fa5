import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { COLOR } from '@/constants/theme';
import { AvatarPicture } from '@/img/AvatarPicture';
import { Picture } from '@/components/media/Picture';

type AvatarProps = {
  uri?: string | null;
  size?: number;
  of?: 'person' | 'school';
  /** Puts a coloured ring around it, which takes no room. */
  isFeatured?: boolean;
};

/** The round picture of a person or a school; a drawn figure stands in until it has loaded. */
export function Avatar({ uri, size = 44, of, isFeatured = false }: AvatarProps) {
  const round = (width: number) => ({ width, height: width, borderRadius: width / 2 });
  const picture = (
    <View style={[styles.circle, round(size)]}>
      <AvatarPicture of={of} size={size} />
      <Picture uri={uri} fallback={null} style={styles.photo} />
    </View>
  );
  if (!isFeatured) return picture;
  return (
    <LinearGradient
      colors={ringColors}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[styles.ring, styles.outer, round(size + 8)]}
    >
      <View style={[styles.ring, styles.inner, round(size + 4)]}>{picture}</View>
    </LinearGradient>
  );
}

const ringColors = [COLOR.LUMARIS_RED, COLOR.LUMARIS_SECOND, COLOR.LUMARIS_THIRD, COLOR.LUMARIS_RED] as const;

const styles = StyleSheet.create({
  circle: { overflow: 'hidden' },
  photo: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent' },
  ring: { alignItems: 'center', justifyContent: 'center' },
  outer: { margin: -4 },
  inner: { backgroundColor: COLOR.WHITE },
});
