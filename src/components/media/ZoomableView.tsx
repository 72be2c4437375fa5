import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  StyleSheet,
  View,
  type GestureResponderEvent,
  type NativeTouchEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

/** The offset is in units of the unscaled content. */
export type Zoom = { scale: number; offsetX: number; offsetY: number };

type ZoomableViewProps = {
  ref?: Ref<{ resetView: () => void }>;
  /** One finger moves the content and two scale it. */
  scalable?: boolean;
  /** Its edges never come in: at its own size nothing moves, and single fingers are left to what it lies in. */
  isFitted?: boolean;
  /** The scale stays between these two and reaches neither. */
  minScale?: number;
  maxScale?: number;
  /** Called after each gesture and after a reset. */
  onScaleChange?: (zoom: Zoom) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const unzoomed: Zoom = { scale: 1, offsetX: 0, offsetY: 0 };

/** Content that fingers enlarge and move. */
export function ZoomableView({
  ref,
  scalable = true,
  isFitted = false,
  minScale = 0.5,
  maxScale = 2,
  onScaleChange,
  style,
  children,
}: ZoomableViewProps) {
  const [shown, setShown] = useState(unzoomed);
  const latest = useRef(unzoomed);
  /** The fingers and the view when the last finger came or went. */
  const start = useRef({ fingers: 0, x: 0, y: 0, gap: 1, zoom: unzoomed });

  const size = useRef({ width: 0, height: 0 });

  const show = (zoom: Zoom) => {
    latest.current = isFitted ? keepInside(zoom, size.current) : zoom;
    setShown(latest.current);
  };
  const begin = (touches: readonly NativeTouchEvent[]) => {
    start.current = { ...measure(touches), zoom: latest.current };
  };
  const report = () => {
    if (isFitted && latest.current.scale < 1.1) show(unzoomed);
    onScaleChange?.(latest.current);
  };
  /** Whether a single finger moves it. */
  const isLoose = () => !isFitted || latest.current.scale > 1;

  useImperativeHandle(ref, () => ({
    resetView() {
      show(unzoomed);
      report();
    },
  }));

  const claims = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    const { fingers, x, y } = measure(touches);
    if (fingers === 1 && !isLoose()) return false;
    return scalable && (fingers === 2 || Math.abs(x - start.current.x) > 2 || Math.abs(y - start.current.y) > 2);
  };

  const move = ({ nativeEvent: { touches } }: GestureResponderEvent) => {
    if (touches.length !== start.current.fingers) begin(touches);
    const { fingers, x, y, gap } = measure(touches);
    if (!scalable || fingers > 2) return;
    const from = start.current;
    const wanted = (from.zoom.scale * gap) / from.gap;
    const scale = fingers === 2 && wanted > minScale && wanted < maxScale ? wanted : latest.current.scale;
    show(
      fingers === 2
        ? { ...latest.current, scale }
        : {
            scale,
            offsetX: from.zoom.offsetX + (x - from.x) / scale,
            offsetY: from.zoom.offsetY + (y - from.y) / scale,
          },
    );
  };

  return (
    <View
      style={[styles.frame, style]}
      onStartShouldSetResponderCapture={({ nativeEvent }) => {
        begin(nativeEvent.touches);
        return false;
      }}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout;
      }}
      onStartShouldSetResponder={isLoose}
      onMoveShouldSetResponder={claims}
      onResponderMove={move}
      onResponderRelease={report}
      onResponderTerminate={report}
    >
      <View
        style={[
          styles.content,
          { transform: [{ scale: shown.scale }, { translateX: shown.offsetX }, { translateY: shown.offsetY }] },
        ]}
      >
        {children}
      </View>
    </View>
  );
}

/** Lets the content go no further than its edges do. */
function keepInside({ scale, offsetX, offsetY }: Zoom, { width, height }: { width: number; height: number }): Zoom {
  const limit = (offset: number, side: number) => {
    const most = (side * (1 - 1 / scale)) / 2;
    return Math.max(-most, Math.min(most, offset));
  };
  return { scale, offsetX: limit(offsetX, width), offsetY: limit(offsetY, height) };
}

/** The middle of the fingers on the page and, of two, their distance. */
function measure(touches: readonly NativeTouchEvent[]) {
  const [one, other = one] = touches;
  return {
    fingers: touches.length,
    x: (one.pageX + other.pageX) / 2,
    y: (one.pageY + other.pageY) / 2,
    gap: Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY) || 1,
  };
}

const styles = StyleSheet.create({
  // Browsers would zoom and scroll the page themselves.
  frame: { flex: 1, overflow: 'hidden', touchAction: 'none', userSelect: 'none' } as ViewStyle,
  content: { flex: 1 },
});
