import { useEffect, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { snapPoints } from './snapPoints';
import { Touchable } from './Touchable';

type MovableViewProps = {
  /** With a size it is a box that can be dragged to the sides; without one it fills its parent. */
  selfWidth?: number;
  selfHeight?: number;
  /** The area that the box moves in, if it isn't the window. */
  parentWidth?: number;
  parentHeight?: number;
  xMargin?: number;
  yMargin?: number;
  /** The box begins at the top right, otherwise at the top left. */
  isMinimized?: boolean;
  disabled?: boolean;
  /** What a press on the box does. Its content gets no touches then. */
  label?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Holds something that goes on while it changes between the full size and a floating box: a call, for example. */
export function MovableView({ selfWidth = 0, selfHeight = 0, parentWidth, parentHeight, xMargin = 0, yMargin = 0, isMinimized = false, disabled = false, label, onPress, style, children }: MovableViewProps) {
  const screen = useWindowDimensions();
  const points = snapPoints({ width: parentWidth ?? screen.width, height: parentHeight ?? screen.height }, { width: selfWidth, height: selfHeight }, xMargin, yMargin);
  const home = points[isMinimized ? 1 : 0];
  const isBox = Boolean(selfWidth && selfHeight);

  const x = useSharedValue(home.x), y = useSharedValue(home.y);
  const start = useSharedValue(home);
  const wasDragged = useSharedValue(false);

  useEffect(() => {
    x.set(withSpring(home.x, spring));
    y.set(withSpring(home.y, spring));
  }, [home.x, home.y, selfWidth, selfHeight, x, y]);

  const pan = usePanGesture({
    enabled: isBox && !disabled,
    minDistance: 5,
    onBegin: () => {
      'worklet';
      wasDragged.set(false);
    },
    onActivate: () => {
      'worklet';
      wasDragged.set(true);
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
      const nearest = points.reduce((best, point) => far(point) < far(best) ? point : best);
      x.set(withSpring(nearest.x, spring));
      y.set(withSpring(nearest.y, spring));
    },
  });
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }, { translateY: y.get() }] }));

  // A browser counts the end of a drag as a press.
  const press = () => { if (!wasDragged.get()) onPress?.(); };

  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={[styles.view, isBox ? { width: selfWidth, height: selfHeight } : styles.full, style, place]}>
        {children}
        {isBox && onPress && !disabled ? <Touchable aria-label={label} onPress={press} style={StyleSheet.absoluteFill} /> : null}
      </Animated.View>
    </GestureDetector>
  );
}

const spring = { dampingRatio: 0.9, duration: 350 };

const styles = StyleSheet.create({
  view: { position: 'absolute', left: 0, top: 0, overflow: 'hidden', backgroundColor: 'black' },
  full: { width: '100%', height: '100%' },
});
