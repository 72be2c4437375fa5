import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { onBack } from '@/utils/platform/back';
import { HeaderButton } from './Header';
import { Text } from './Text';

type LoadingModalProps = {
  isVisible: boolean;
  text?: string;
  /** Gives the wait a way out. */
  onClose?: () => void;
};

/** Covers the screen it stands in while a request runs. Short waits only hold the touches and show nothing. */
export function LoadingModal({ isVisible, text, onClose }: LoadingModalProps) {
  const { top } = useSafeAreaInsets();
  useEffect(() => isVisible ? onBack(() => true) : undefined, [isVisible]);
  if (!isVisible) return null;
  return (
    <View accessibilityViewIsModal style={styles.cover}>
      <Animated.View entering={FadeIn.delay(250).duration(150)} style={[styles.cover, styles.shade]}>
        <View role="progressbar" aria-label={text || labels.loading} aria-live="polite" style={styles.card}>
          <ActivityIndicator size="large" color={COLOR.LUMARIS_RED} />
          <Text kind="small" style={styles.text}>{text || labels.loading}</Text>
        </View>
        {onClose ? <View style={[styles.close, { top: top + space.s }]}><HeaderButton icon="close" title={labels.close} color={COLOR.WHITE} onPress={onClose} canRepeat /></View> : null}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10 },
  shade: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  card: { minWidth: 128, maxWidth: 280, padding: space.l, gap: space.m, borderRadius: radius.l, backgroundColor: COLOR.WHITE },
  text: { textAlign: 'center' },
  close: { position: 'absolute', left: space.s },
});
