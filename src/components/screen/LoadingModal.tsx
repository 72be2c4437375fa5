import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Logo } from '@/img/Logo';
import { onBack } from '@/utils/platform/back';
import { useAppearing } from '@/utils/useAppearing';
import { useLoop } from '@/utils/useLoop';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';

type LoadingModalProps = {
  isVisible: boolean;
  text?: string;
  /** A way out, offered once the wait is long. */
  onClose?: () => void;
};

const LONG_WAIT = 8000;

/** Covers the screen it stands in while a request runs. Short waits only hold the touches and show nothing. */
export function LoadingModal({ isVisible, text, onClose }: LoadingModalProps) {
  const { shown } = useAppearing(isVisible, 250);
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    if (!isVisible) return;
    const timer = setTimeout(() => setLong(true), LONG_WAIT);
    const stop = onBack(() => true);
    return () => {
      clearTimeout(timer);
      setLong(false);
      stop();
    };
  }, [isVisible]);
  if (!isVisible) return null;
  return (
    <View accessibilityViewIsModal style={styles.cover}>
      <Animated.View style={[styles.shade, { opacity: shown }]}>
        <View style={styles.card}>
          <View role="progressbar" aria-label={text || labels.loading} aria-live="polite" style={styles.wait}>
            <View style={styles.middle}>
              <Ring />
              <Logo size={40} />
            </View>
            <Text kind="small" style={styles.text}>
              {text || labels.loading}
            </Text>
          </View>
          {onClose && isLong ? <Button kind="plain" title={labels.close} onPress={onClose} canRepeat /> : null}
        </View>
      </Animated.View>
    </View>
  );
}

function Ring() {
  const rotate = useLoop(1000).interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={[styles.ring, { transform: [{ rotate }] }]} />;
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10 },
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  card: {
    minWidth: 136,
    maxWidth: 280,
    padding: space.l,
    gap: space.s,
    borderRadius: radius.l,
    backgroundColor: COLOR.WHITE,
  },
  wait: { alignItems: 'center', gap: space.m },
  middle: { width: 72, height: 72, alignItems: 'center', justifyContent: 'center' },
  ring: {
    ...StyleSheet.absoluteFill,
    borderWidth: 3,
    borderRadius: radius.round,
    borderColor: COLOR.SYSTEM_LIGHT_GRAY,
    borderTopColor: COLOR.LUMARIS_RED,
  },
  text: { textAlign: 'center' },
});
