import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Image } from 'expo-image';
import { authorizationFor } from '@/api/client';
import { COLOR } from '@/constants/theme';
import { Spinner } from '@/components/basics/Spinner';
import { Icon } from '@/components/basics/Icon';

type PictureProps = {
  uri?: string | null;
  /** The server gives it to signed-in users only. */
  isProtected?: boolean;
  blurRadius?: number;
  /** Shows all of it on the ground that it lies on, and a sign until it is there. */
  isWhole?: boolean;
  /** What it says to screen readers, where no text beside it does. In a control it becomes part of the name. */
  label?: string;
  /** Shown when there is no picture or it can't be loaded. */
  fallback?: ReactNode;
  /** It can't be loaded, or isn't a picture. */
  onFail?: () => void;
  style?: StyleProp<ViewStyle>;
};

const sourceOf = (uri: PictureProps['uri'], isProtected: boolean) =>
  uri && isProtected ? { uri, headers: authorizationFor(uri) } : uri;

/** Milliseconds until it is tried once more: the connection may be back by then. */
const pauses = [5_000, 15_000, 45_000, 135_000];

const noPicture = <Icon name="image" color={COLOR.SYSTEM_GRAY} />;

/** A picture from the server, cut to fill its place unless `isWhole`. */
export function Picture({
  uri,
  isProtected = false,
  blurRadius,
  isWhole = false,
  label,
  fallback = noPicture,
  onFail,
  style,
}: PictureProps) {
  const [failure, setFailure] = useState({ uri, times: 0, isPausing: false });
  const [shown, setShown] = useState<string>();
  const { times, isPausing } = failure.uri === uri ? failure : { times: 0, isPausing: false };
  useEffect(() => {
    const pause = isPausing && pauses[times - 1];
    if (!pause) return;
    const timer = setTimeout(() => setFailure({ uri, times, isPausing: false }), pause);
    return () => clearTimeout(timer);
  }, [uri, times, isPausing]);
  // One record for good: for another one browsers load a protected picture again.
  const source = sourceOf(uri, isProtected);
  return (
    <View role={label ? 'img' : undefined} aria-label={label} style={[styles.place, !isWhole && styles.ground, style]}>
      {!uri || (times > 0 && shown !== uri) ? fallback : null}
      {!uri || isPausing ? null : (
        <>
          {isWhole && !times && shown !== uri ? <Spinner size="large" color={COLOR.SYSTEM_GRAY} /> : null}
          <Image
            source={source}
            recyclingKey={uri}
            contentFit={isWhole ? 'contain' : 'cover'}
            transition={150}
            blurRadius={blurRadius}
            onLoad={() => setShown(uri)}
            onError={() => {
              setFailure({ uri, times: times + 1, isPausing: true });
              setShown(undefined);
              onFail?.();
            }}
            accessibilityLabel=""
            // In a browser; what the picture is part of may be.
            draggable={false}
            style={StyleSheet.absoluteFill}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  ground: { backgroundColor: COLOR.SYSTEM_LIGHT_GRAY },
});
