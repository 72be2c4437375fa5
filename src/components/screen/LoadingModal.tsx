import { useEffect, useState } from 'react';
import { Animated, Keyboard, StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Logo } from '@/img/Logo';
import { onBack } from '@/utils/platform/back';
import { keepAwake } from '@/utils/platform/keepAwake';
import { useAppearing } from '@/utils/useAppearing';
import { Loop } from '@/utils/platform/Loop';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';

type LoadingModalProps = {
  isVisible: boolean;
  text?: string;
  /** How far a file on its way has come. The screen stays on for it. */
  percent?: string | null;
  /** A way out, offered for files and once a wait is long. */
  onClose?: () => void;
};

const LONG_WAIT = 8000;

/** Covers the screen it stands in while a request runs. Short waits only hold the touches and show nothing. */
export function LoadingModal({ isVisible, text = '', percent = null, onClose }: LoadingModalProps) {
  const { shown } = useAppearing(isVisible, 250);
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    if (!isVisible) return;
    // What is typed from now on would come too late.
    Keyboard.dismiss();
    const timer = setTimeout(() => setLong(true), LONG_WAIT);
    const stop = onBack(() => true);
    return () => {
      clearTimeout(timer);
      setLong(false);
      stop();
    };
  }, [isVisible]);
  const hasFile = isVisible && percent !== null;
  useEffect(() => (hasFile ? keepAwake() : undefined), [hasFile]);
  if (!isVisible) return null;
  return (
    <View accessibilityViewIsModal style={styles.cover}>
      <Animated.View style={[styles.shade, { opacity: shown }]}>
        <View style={styles.card}>
          <View
            role="progressbar"
            aria-label={text || labels.loading}
            aria-valuenow={percent === null ? undefined : Number(percent)}
            aria-live="polite"
            style={styles.wait}
          >
            <View style={styles.middle}>
              <Ring />
              <Logo size={40} />
            </View>
            <Text kind="small" style={styles.text}>
              {text || labels.loading}
            </Text>
          </View>
          {hasFile ? <FileProgress percent={percent} /> : null}
          {onClose && (isLong || hasFile) ? (
            <Button kind="plain" title={hasFile ? labels.cancel : labels.close} onPress={onClose} canRepeat />
          ) : null}
        </View>
      </Animated.View>
    </View>
  );
}

const FileProgress = ({ percent }: { percent: string }) => (
  <View aria-hidden style={styles.file}>
    <View style={styles.track}>
      <View style={[styles.done, { width: `${Number(percent)}%` }]} />
    </View>
    <Text kind="strong" style={styles.text}>
      {percent}%
    </Text>
    <Text kind="note" style={styles.text}>
      {messages.keepAppOpen}
    </Text>
  </View>
);

const Ring = () => <Loop milliseconds={1000} degrees={[0, 360]} style={styles.ring} />;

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
  file: { gap: space.s },
  track: { height: 6, borderRadius: radius.round, overflow: 'hidden', backgroundColor: COLOR.SYSTEM_LIGHT_GRAY },
  done: { height: '100%', backgroundColor: COLOR.LUMARIS_RED },
});
