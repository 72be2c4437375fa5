import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Image } from 'expo-image';
import { authorizationFor } from '@/api/client';
import { COLOR } from '@/constants/theme';
import { Icon } from '@/components/basics/Icon';

type PictureProps = {
  uri?: string | null;
  /** The server gives it to signed-in users only. */
  isProtected?: boolean;
  blurRadius?: number;
  /** Shown when there is no picture or it can't be loaded. */
  fallback?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A picture from the server, cut to fill its place. */
export function Picture({
  uri,
  isProtected = false,
  blurRadius,
  fallback = <Icon name="image" color={COLOR.SYSTEM_GRAY} />,
  style,
}: PictureProps) {
  const [failed, setFailed] = useState<string>();
  return (
    <View style={[styles.place, style]}>
      {!uri || failed === uri ? (
        fallback
      ) : (
        <Image
          source={isProtected ? { uri, headers: authorizationFor(uri) } : uri}
          recyclingKey={uri}
          contentFit="cover"
          transition={150}
          blurRadius={blurRadius}
          onError={() => setFailed(uri)}
          // In a browser; what the picture is part of may be.
          draggable={false}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: COLOR.SYSTEM_LIGHT_GRAY,
  },
});
