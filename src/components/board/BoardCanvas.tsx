import { useEffect, useRef, type ComponentRef } from 'react';
import { Image, PixelRatio, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { SkiaPictureView, type SkPicture } from '@shopify/react-native-skia';
import type { Drawing } from '@/utils/board/createDrawing';
import type { Line } from '@/utils/board/ink';
import { showPicture } from '@/utils/platform/boardContent';
import { getPlace, penPoints } from '@/utils/platform/penPoints';
import { createPainter } from './createPainter';
import type { BoardText } from './placeTexts';
import { addPoints, round } from './strokes';

export type BoardSize = { width: number; height: number };

export type BoardCanvasProps = {
  drawing: Drawing;
  size: BoardSize;
  color: string;
  strokeWidth: number;
  /** The picture under the strokes, fitted into the board. */
  image?: string;
  texts?: readonly BoardText[];
  /** How far the board is enlarged. */
  scale: number;
  isLocked: boolean;
  onStrokeEnd: () => void;
};

/** So many pixels a board may have at most when it is drawn larger, so as to be sharp under the zoom. */
const MOST_PIXELS = 4_000_000;

/** Whether a touch has drawn farther than a resting hand slips. */
const isLine = ({ points: [x, y, ...rest] }: Line) => rest.some((value, at) => Math.abs(value - (at % 2 ? y : x)) > 12);

export function BoardCanvas({
  drawing,
  size,
  color,
  strokeWidth,
  image,
  texts,
  scale,
  isLocked,
  onStrokeEnd,
}: BoardCanvasProps) {
  const canvas = useRef<ComponentRef<typeof SkiaPictureView>>(null);
  /** Of several fingers the first that draws a line or is lifted is the pen. The others are the hand, which draws nothing. */
  const live = useRef<Map<unknown, Line>>(new Map());
  const place = useRef<ReturnType<typeof getPlace>>(undefined);
  const picture = useRef<SkPicture>(undefined);
  const paint = useRef(() => {});
  const layer = useRef<ReturnType<ReturnType<typeof createPainter>['end']>>(undefined);

  const pixels = size.width * size.height * PixelRatio.get() ** 2;
  const detail = Math.max(1, Math.min(scale, Math.sqrt(MOST_PIXELS / pixels)));

  useEffect(() => {
    const painter = createPainter({ ...size, texts, detail, former: layer.current });
    let frame = 0;
    const show = () => {
      cancelAnimationFrame(frame);
      frame = 0;
      const strokes = drawing.getStrokes();
      const former = picture.current;
      picture.current = painter.paint(strokes, [...live.current.values()].at(-1));
      if (canvas.current) showPicture(canvas.current, picture.current);
      former?.dispose();
      if (painter.isBehind(strokes)) showSoon();
    };
    const showSoon = () => {
      if (!frame) frame = requestAnimationFrame(show);
    };
    paint.current = show;
    show();
    const stop = drawing.subscribe(showSoon);
    return () => {
      stop();
      cancelAnimationFrame(frame);
      paint.current = () => {};
      layer.current = painter.end();
    };
  }, [drawing, size, detail, texts]);

  // A browser's engine would keep these megabytes after the board is gone.
  useEffect(
    () => () => {
      picture.current?.dispose();
      layer.current?.image.dispose();
      picture.current = layer.current = undefined;
    },
    [],
  );

  const finish = (lifted?: Line) => {
    const stroke = lifted ?? [...live.current.values()].at(-1);
    live.current.clear();
    if (!stroke) return;
    drawing.draw(stroke);
    onStrokeEnd();
  };
  const begin = (event: GestureResponderEvent) => {
    // A browser doesn't tell of a mouse that is released outside its window.
    const isFirst = event.nativeEvent.touches.length === 1;
    if (isFirst) finish();
    if (isFirst || !place.current) place.current = getPlace(event, scale);
    if ([...live.current.values()].some(isLine)) return;
    const { identifier } = event.nativeEvent.changedTouches[0];
    live.current.set(identifier, {
      color,
      width: strokeWidth,
      size: [size.width, size.height],
      points: penPoints(event, identifier, place.current!).slice(-2).map(round),
    });
    paint.current();
  };
  const draw = (event: GestureResponderEvent) => {
    if (!live.current.size) return;
    live.current.forEach(({ points }, finger) =>
      addPoints(points, penPoints(event, finger, place.current!), 1 / scale),
    );
    const pen = live.current.size > 1 && [...live.current].find(([, stroke]) => isLine(stroke));
    if (pen) live.current = new Map([pen]);
    paint.current();
  };
  const end = ({ nativeEvent }: GestureResponderEvent) => {
    const stroke = nativeEvent.changedTouches.map(({ identifier }) => live.current.get(identifier)).find(Boolean);
    if (stroke) finish(stroke);
  };

  return (
    <View
      style={StyleSheet.absoluteFill}
      pointerEvents={isLocked ? 'none' : 'box-only'}
      onStartShouldSetResponder={() => true}
      // No list or drawer around the board may take the touch away.
      onResponderGrant={() => true}
      onResponderTerminationRequest={() => false}
      onResponderStart={begin}
      onResponderMove={draw}
      onResponderEnd={end}
      onResponderTerminate={() => finish()}
    >
      <View
        style={[
          styles.sharp,
          { width: size.width * detail, height: size.height * detail, transform: [{ scale: 1 / detail }] },
        ]}
      >
        {image ? <Image source={{ uri: image }} resizeMode="contain" style={StyleSheet.absoluteFill} /> : null}
        <SkiaPictureView ref={canvas} style={StyleSheet.absoluteFill} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sharp: { transformOrigin: 'top left' },
});
