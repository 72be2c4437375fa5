import { StyleSheet, View } from 'react-native';
import { Image } from 'expo-image';
import { AvatarPicture } from '@/img/AvatarPicture';

type AvatarProps = { uri?: string | null; size?: number; of?: 'person' | 'school' };

/** The round picture of a person or a school; a drawn figure stands in until it has loaded. */
export function Avatar({ uri, size = 44, of }: AvatarProps) {
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      <AvatarPicture of={of} size={size} />
      {uri ? <Image source={uri} recyclingKey={uri} contentFit="cover" transition={150} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ circle: { overflow: 'hidden' } });
