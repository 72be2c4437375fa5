import { useEffect } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { COLOR } from '@/constants/theme';
import { useAppearing } from '../useAppearing';
import { onBack } from './back';
import type { OverlayProps } from './overlayTypes';
import { Topmost } from './Topmost';

/**
 * Dims the screen it stands in and takes its touches and the back button. It is a view and not a window: an iPhone
 * shows no second window while a first one is closing, and results often arrive just then.
 */
export function Overlay({ isVisible, isTopmost = false, children }: OverlayProps) {
  const { shown, isGone } = useAppearing(isVisible);
  useEffect(() => (isVisible ? onBack(() => true) : undefined), [isVisible]);
  if (isGone) return null;
  const layer = (
    <Animated.View
      accessibilityViewIsModal
      pointerEvents={isVisible ? 'auto' : 'none'}
      style={[styles.overlay, { opacity: shown }]}
    >
      {children}
    </Animated.View>
  );
  return isTopmost ? <Topmost>{layer}</Topmost> : layer;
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
