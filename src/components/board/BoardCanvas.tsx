import { useEffect, useRef } from 'react';
import { Image, PixelRatio, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { Canvas, useCanvasRef } from '@shopify/react-native-skia';
import type {} from '@shopify/react-native-skia/lib/typescript/src/views/api';
import { os } from '@/utils/platform/device';
import type { Drawing } from './createDrawing';
import { createPainter } from './createPainter';
import type { BoardText } from './placeTexts';
import type { Stroke } from './strokes';

export type BoardSize = { width: number; height: number };

export type BoardCanvasProps = {
  drawing: Drawing;
  size: BoardSize;
  user: string;
  color: string;
  strokeWidth: number;
  /** The picture under the strokes, fitted into the board. */
  image?: string;
  texts?: readonly BoardText[];
  /** How far the board is enlarged. */
  scale: number;
  isLocked: boolean;
  onStrokeEnd: (stroke: Stroke) => void;
};

/** So many pixels a board may have at most when it is drawn larger, so as to be sharp under the zoom. */
const MOST_PIXELS = 4_000_000;

/** A second finger that lands so many milliseconds after the first means to zoom; later it is a resting hand. */
const TOGETHER = 250;

export function BoardCanvas({ drawing, size, user, color, strokeWidth, image, texts, scale, isLocked, onStrokeEnd }: BoardCanvasProps) {
  const canvas = useCanvasRef();
  const live = useRef<Stroke>(undefined);
  const began = useRef(0);
  const paint = useRef(() => {});
  const layer = useRef<ReturnType<ReturnType<typeof createPainter>['end']>>(undefined);

  const density = PixelRatio.get();
  const detail = Math.max(1, Math.min(scale, Math.sqrt(MOST_PIXELS / (size.width * size.height * density ** 2 || 1))));

  useEffect(() => {
    if (!size.width || !size.height) return;
    const painter = createPainter({ ...size, texts, detail, former: layer.current });
    const view = canvas.current!.getNativeId();
    let frame = 0;
    const show = () => {
      cancelAnimationFrame(frame);
      frame = 0;
      const strokes = drawing.getStrokes();
      SkiaViewApi.setJsiProperty(view, 'picture', painter.paint(strokes, live.current));
      SkiaViewApi.requestRedraw(view);
      if (painter.isBehind(strokes)) showSoon();
    };
    const showSoon = () => { frame ||= requestAnimationFrame(show); };
    paint.current = show;
    show();
    const stop = drawing.subscribe(showSoon);
    return () => {
      stop();
      cancelAnimationFrame(frame);
      paint.current = () => {};
      layer.current = painter.end();
    };
  }, [canvas, drawing, size, detail, texts]);

  // Phones measure a touch in the enlarged view's own units, browsers on the screen.
  const unit = os === 'web' ? scale : 1;
  const place = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) => [locationX, locationY].map(value => Math.round(value / unit * 10) / 10);

  const begin = (event: GestureResponderEvent) => {
    began.current = performance.now();
    live.current = { id: `${user}-${Date.now()}`, user, color, width: strokeWidth, size: [size.width, size.height], points: place(event) };
    paint.current();
  };
  const draw = (event: GestureResponderEvent) => {
    live.current?.points.push(...place(event));
    paint.current();
  };
  const end = () => {
    const stroke = live.current;
    live.current = undefined;
    if (!stroke) return;
    drawing.add(stroke);
    onStrokeEnd(stroke);
  };
  const isPinch = ({ nativeEvent: { touches } }: GestureResponderEvent) => touches.length === 2 && performance.now() - began.current < TOGETHER;

  return (
    <View
      style={StyleSheet.absoluteFill}
      pointerEvents={isLocked ? 'none' : 'box-only'}
      onStartShouldSetResponder={() => true}
      onResponderGrant={begin}
      onResponderMove={draw}
      onResponderRelease={end}
      onResponderTerminationRequest={isPinch}
      onResponderTerminate={event => {
        if (isPinch(event)) live.current = undefined;
        end();
        paint.current();
      }}
    >
      <View style={[styles.sharp, { width: size.width * detail, height: size.height * detail, transform: [{ scale: 1 / detail }] }]}>
        {image ? <Image source={{ uri: image }} resizeMode="contain" style={StyleSheet.absoluteFill} /> : null}
        <Canvas ref={canvas} style={StyleSheet.absoluteFill} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sharp: { transformOrigin: '0 0' },
});
