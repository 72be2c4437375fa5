import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/basics/Touchable';
import { Picture } from './Picture';
import { ZoomableView } from './ZoomableView';

type FullPhotoProps = {
  uri: string;
  /** The server gives it to signed-in users only. */
  isProtected?: boolean;
  /** Names the photo, or what a press does. */
  label: string;
  onPress?: () => void;
  onZoom?: (isEnlarged: boolean) => void;
};

/** A photo, whole, on all of its place. Two fingers enlarge it. */
export function FullPhoto({ uri, isProtected, label, onPress, onZoom }: FullPhotoProps) {
  const picture = <Picture uri={uri} isProtected={isProtected} isWhole style={styles.fill} />;
  return (
    <ZoomableView isFitted minScale={1} maxScale={5} onScaleChange={({ scale }) => onZoom?.(scale > 1)}>
      {onPress ? (
        <Touchable aria-label={label} onPress={onPress} style={styles.fill}>
          {picture}
        </Touchable>
      ) : (
        <View accessible role="img" aria-label={label} style={styles.fill}>
          {picture}
        </View>
      )}
    </ZoomableView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
