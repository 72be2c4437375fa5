import { useEffect, useState, type ReactNode } from 'react';
import { Modal as NativeModal, Pressable, ScrollView, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector, GestureHandlerRootView, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { COLOR, MAX_CONTENT_WIDTH, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { KeyboardAvoidingView } from '@/utils/platform/keyboard';
import { Text } from './Text';
import { useOpening, type OpeningProps } from './useOpening';

type ModalProps = OpeningProps & {
  title?: string;
  /** `card`: in the middle. `sheet`: slides in from below. `page`: covers the whole screen. */
  kind?: 'card' | 'sheet' | 'page';
  /** Only its own buttons close it: no back button, no touch beside it. */
  isLocked?: boolean;
  /** False when the content scrolls by itself. Pages never scroll. */
  canScroll?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The content, or what gives it when the content closes the window itself. */
  children: ReactNode | ((close: () => void) => ReactNode);
};

/** A window over everything else. */
export function Modal({ title, kind = 'card', isLocked = false, canScroll = true, style, children, ...opening }: ModalProps) {
  const { isOpen, close } = useOpening(opening);
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const shown = useSharedValue(0);
  const pulled = useSharedValue(0);

  // Stays on the screen until it has faded out.
  const [isGone, setGone] = useState(true);
  if (isOpen && isGone) setGone(false);
  useEffect(() => {
    if (isOpen) pulled.set(0);
    shown.set(withTiming(isOpen ? 1 : 0, { duration: isOpen ? 220 : 160 }, isDone => {
      'worklet';
      if (isDone && !isOpen) scheduleOnRN(setGone, true);
    }));
  }, [isOpen, shown, pulled]);

  const leave = isLocked ? undefined : close;
  const pull = usePanGesture({
    enabled: !isLocked,
    activeOffsetY: 8,
    onUpdate: event => {
      'worklet';
      pulled.set(Math.max(0, event.translationY));
    },
    onDeactivate: event => {
      'worklet';
      if (event.translationY > 80 || event.velocityY > 800) scheduleOnRN(close);
      else pulled.set(withTiming(0));
    },
  });

  const isCard = kind === 'card';
  const dimming = useAnimatedStyle(() => ({ opacity: shown.get() }));
  const moving = useAnimatedStyle(() => isCard
    ? { opacity: shown.get(), transform: [{ scale: 0.95 + 0.05 * shown.get() }] }
    : { transform: [{ translateY: (1 - shown.get()) * height + pulled.get() }] });

  if (isGone && !isOpen) return null;
  const content = typeof children === 'function' ? children(close) : children;
  const heading = title ? <Text kind="subtitle" role="heading" aria-level={1} style={styles.title}>{title}</Text> : null;
  return (
    <NativeModal aria-label={title} transparent visible animationType="none" statusBarTranslucent navigationBarTranslucent onRequestClose={leave} supportedOrientations={['portrait', 'landscape']}>
      <GestureHandlerRootView style={styles.fill}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.shade, dimming]}>
          <Pressable role="button" tabIndex={-1} aria-label={labels.close} aria-hidden={isLocked} disabled={isLocked} style={styles.fill} onPress={leave} />
        </Animated.View>
        <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={[styles.fill, isCard ? [styles.middle, { paddingTop: insets.top + space.m, paddingBottom: insets.bottom + space.m }] : styles.bottom]}>
          <Animated.View style={[styles[kind], kind === 'sheet' && { maxHeight: height - insets.top - space.l, paddingBottom: Math.max(insets.bottom, space.m) }, moving, style]}>
            {kind === 'sheet' ? <GestureDetector gesture={pull}><View style={styles.handle}><View style={styles.grip} />{heading}</View></GestureDetector> : heading}
            {canScroll && kind !== 'page'
              ? <ScrollView alwaysBounceVertical={false} keyboardShouldPersistTaps="handled" style={styles.scroll} contentContainerStyle={styles.content}>{content}</ScrollView>
              : content}
          </Animated.View>
        </KeyboardAvoidingView>
      </GestureHandlerRootView>
    </NativeModal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  middle: { justifyContent: 'center', alignItems: 'center', paddingHorizontal: space.m },
  bottom: { justifyContent: 'flex-end', alignItems: 'center' },
  title: { paddingHorizontal: space.l, textAlign: 'center' },
  scroll: { flexGrow: 0 },
  content: { paddingHorizontal: space.l, gap: space.m },
  card: { width: '100%', maxWidth: 400, maxHeight: '100%', paddingVertical: space.l, gap: space.m, borderRadius: radius.l, backgroundColor: COLOR.WHITE },
  sheet: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, borderTopLeftRadius: radius.l, borderTopRightRadius: radius.l, backgroundColor: COLOR.WHITE },
  page: { width: '100%', height: '100%', backgroundColor: COLOR.WHITE },
  handle: { alignItems: 'center', paddingTop: space.s, paddingBottom: space.m, paddingHorizontal: space.m, gap: space.s },
  grip: { width: 36, height: 5, borderRadius: radius.round, backgroundColor: COLOR.SYSTEM_MID_GRAY },
});
