import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { labels } from '@/i18n/labels';
import { snapPoints } from './snapPoints';
import { Touchable } from '@/components/basics/Touchable';

type MovableViewProps = {
  isMinimized: boolean;
  /** A press on the box. Its content gets no touches while it is one. */
  onPress: () => void;
  children?: ReactNode;
};

/** Holds a call that goes on while it changes between the full size and a box, which can be dragged along the sides. */
export function MovableView({ isMinimized, onPress, children }: MovableViewProps) {
  const screen = useWindowDimensions();
  // The box keeps its size when the phone is turned.
  const [width] = useState(() => Math.min(screen.width / 4, 250));
  const box = { width, height: (width * 4) / 3 };
  const points = snapPoints(screen, box);
  const home = isMinimized ? points[1] : points[0];

  const x = useSharedValue(home.x),
    y = useSharedValue(home.y);
  const start = useSharedValue(home);

  useEffect(() => {
    x.set(withSpring(home.x, spring));
    y.set(withSpring(home.y, spring));
  }, [home.x, home.y, screen.height, x, y]);

  const pan = usePanGesture({
    enabled: isMinimized,
    minDistance: 5,
    onActivate: () => {
      'worklet';
      start.set({ x: x.get(), y: y.get() });
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      x.set(start.get().x + translationX);
      y.set(start.get().y + translationY);
    },
    onDeactivate: () => {
      'worklet';
      const far = (point: { x: number; y: number }) => Math.hypot(point.x - x.get(), point.y - y.get());
      const nearest = points.reduce((best, point) => (far(point) < far(best) ? point : best));
      x.set(withSpring(nearest.x, spring));
      y.set(withSpring(nearest.y, spring));
    },
  });
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { translateY: y.get() }] }));

  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={[styles.view, isMinimized ? box : styles.full, place]}>
        {children}
        {isMinimized ? (
          <Touchable aria-label={labels.backToVideoCall} onPress={onPress} style={StyleSheet.absoluteFill} />
        ) : null}
      </Animated.View>
    </GestureDetector>
  );
}

const spring = { dampingRatio: 0.9, duration: 350 };

const styles = StyleSheet.create({
  view: { position: 'absolute', left: 0, top: 0, overflow: 'hidden', backgroundColor: 'black' },
  full: { width: '100%', height: '100%' },
});
