import { StyleSheet, View } from 'react-native';
import { Image } from 'expo-image';
import { COLOR } from '@/constants/theme';
import { Icon, type IconName } from './Icon';

type AvatarProps = { uri?: string | null; size?: number; placeholder?: IconName };

/** The round picture of a person or a school; a drawn figure stands in until it has loaded. */
export function Avatar({ uri, size = 44, placeholder = 'person' }: AvatarProps) {
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
      <Icon name={placeholder} size={size * 0.6} color={COLOR.SYSTEM_GRAY} />
      {uri ? <Image source={uri} recyclingKey={uri} contentFit="cover" transition={150} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ circle: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR.SYSTEM_LIGHT_GRAY } });
