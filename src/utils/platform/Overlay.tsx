import { useEffect, type ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { COLOR } from '@/constants/theme';
import { useAppearing } from '../useAppearing';
import { onBack } from './back';

type OverlayProps = { isVisible: boolean; children: ReactNode };

/**
 * Dims the screen it stands in and takes its touches and the back button. It is a view and not a window: an iPhone
 * shows no second window while a first one is closing, and results often arrive just then.
 */
export function Overlay({ isVisible, children }: OverlayProps) {
  const { shown, isGone } = useAppearing(isVisible);
  useEffect(() => (isVisible ? onBack(() => true) : undefined), [isVisible]);
  if (isGone) return null;
  return (
    <Animated.View
      accessibilityViewIsModal
      pointerEvents={isVisible ? 'auto' : 'none'}
      style={[styles.overlay, { opacity: shown }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 20,
    justifyContent: 'center',
    alignItems: 'center',
    padding: 16,
    backgroundColor: COLOR.SHADE,
  },
});
