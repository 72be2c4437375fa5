import { useEffect, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { onBack } from './back';

type OverlayProps = { isVisible: boolean; children: ReactNode };

/**
 * Dims the screen it stands in and takes its touches and the back button. It is a view and not a window: an iPhone
 * shows no second window while a first one is closing, and results often arrive just then.
 */
export function Overlay({ isVisible, children }: OverlayProps) {
  useEffect(() => isVisible ? onBack(() => true) : undefined, [isVisible]);
  if (!isVisible) return null;
  return (
    <Animated.View entering={FadeIn.duration(180)} exiting={FadeOut.duration(140)} accessibilityViewIsModal style={styles.overlay}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 20, justifyContent: 'center', alignItems: 'center', padding: 16, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
});
