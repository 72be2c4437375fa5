import { PixelRatio } from 'react-native';
import { BlendMode, ClipOp, createPicture, PaintStyle, Skia, StrokeCap, StrokeJoin, type SkCanvas, type SkImage } from '@shopify/react-native-skia';
import { areaOn, isEraser, overlap, scaleOn, type Stroke } from './strokes';

/** So many strokes are drawn anew for each frame; older ones lie in one image. */
const LOOSE = 16;

/** Milliseconds that a frame may spend on moving strokes into the image. A long history appears over several frames. */
const PATIENCE = 12;

export type Painter = ReturnType<typeof createPainter>;

/** Turns strokes into pictures of this size, at a cost that doesn't grow with their number. */
export function createPainter(width: number, height: number) {
  const density = PixelRatio.get();
  const surface = Skia.Surface.Make(Math.ceil(width * density), Math.ceil(height * density));
  const canvas = surface?.getCanvas();
  canvas?.scale(density, density);
  const burnt: Stroke[] = [];
  let image: SkImage | undefined;

  const keepImage = () => {
    surface?.flush();
    image?.dispose();
    image = surface?.makeImageSnapshot();
  };

  /** Draws anew what lay under and over a stroke that is gone. */
  const mend = (target: SkCanvas, gone: Stroke) => {
    const area = areaOn(width, gone);
    const left = Math.floor(area.left * density) / density, top = Math.floor(area.top * density) / density;
    const right = Math.ceil(area.right * density) / density, bottom = Math.ceil(area.bottom * density) / density;
    target.save();
    target.clipRect(Skia.XYWHRect(left, top, right - left, bottom - top), ClipOp.Intersect, false);
    target.clear(Skia.Color('transparent'));
    for (const stroke of burnt) if (overlap(areaOn(width, stroke), area)) drawStroke(target, stroke, width);
    target.restore();
  };

  const burn = (target: SkCanvas, strokes: readonly Stroke[]) => {
    let hasChanged = false;
    for (let place = 0; place < burnt.length; place++) {
      if (burnt[place] === strokes[place]) continue;
      hasChanged = true;
      if (burnt[place + 1] === strokes[place]) mend(target, burnt.splice(place, 1)[0]);
      else {
        burnt.length = 0;
        target.clear(Skia.Color('transparent'));
      }
      place--;
    }
    if (strokes.length - burnt.length >= LOOSE) {
      const end = performance.now() + PATIENCE;
      while (burnt.length < strokes.length && performance.now() < end) {
        drawStroke(target, strokes[burnt.length], width);
        burnt.push(strokes[burnt.length]);
      }
      hasChanged = true;
    }
    if (hasChanged) keepImage();
  };

  return {
    /** Whether strokes wait that the last frame had no time for. */
    isBehind: (strokes: readonly Stroke[]) => strokes.length - burnt.length >= LOOSE,
    /** The picture of a frame, with the stroke that is being drawn on top. */
    paint(strokes: readonly Stroke[], live?: Stroke) {
      if (canvas) burn(canvas, strokes);
      return createPicture(frame => {
        if (image) frame.drawImageRect(image, Skia.XYWHRect(0, 0, image.width(), image.height()), Skia.XYWHRect(0, 0, image.width() / density, image.height() / density), Skia.Paint());
        for (const stroke of strokes.slice(burnt.length, burnt.length + LOOSE)) drawStroke(frame, stroke, width);
        if (live) drawStroke(frame, live, width);
      }, { width, height });
    },
    free() {
      image?.dispose();
      surface?.dispose();
    },
  };
}

/** Draws on a transparent layer, so that an eraser takes away strokes and nothing else. */
export function drawStroke(canvas: SkCanvas, stroke: Stroke, boardWidth: number) {
  const { points } = stroke;
  const last = points.length - 2;
  const path = Skia.PathBuilder.Make();
  path.moveTo(points[0], points[1]);
  for (let at = 2; at < last; at += 2) path.quadTo(points[at], points[at + 1], (points[at] + points[at + 2]) / 2, (points[at + 1] + points[at + 3]) / 2);
  // A touch without a movement leaves a dot.
  path.lineTo(points[last] + (last ? 0 : 0.1), points[last + 1]);

  const paint = Skia.Paint();
  paint.setAntiAlias(true);
  paint.setStyle(PaintStyle.Stroke);
  paint.setStrokeCap(StrokeCap.Round);
  paint.setStrokeJoin(StrokeJoin.Round);
  paint.setStrokeWidth(stroke.width);
  if (isEraser(stroke)) paint.setBlendMode(BlendMode.Clear);
  else paint.setColor(Skia.Color(stroke.color));

  const scale = scaleOn(boardWidth, stroke);
  canvas.save();
  canvas.scale(scale, scale);
  canvas.drawPath(path.build(), paint);
  canvas.restore();
}
