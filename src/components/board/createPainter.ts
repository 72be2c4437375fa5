import { PixelRatio } from 'react-native';
import {
  BlendMode,
  ClipOp,
  createPicture,
  PaintStyle,
  Skia,
  StrokeCap,
  StrokeJoin,
  type SkCanvas,
  type SkImage,
} from '@shopify/react-native-skia';
import type { Line, Stroke } from '@/utils/board/ink';
import { placeTexts, type BoardText } from './placeTexts';
import { areaOn, isEraser, overlap, scaleOn, unite } from './strokes';

/** So many strokes are drawn anew for each frame; older ones lie in one image. */
const LOOSE = 4;

/** Every so many strokes the image is kept, to go back to when a stroke comes late. */
const STEP = 32;

/** Milliseconds that a frame may spend on moving strokes into the image. A long history takes several frames. */
const PATIENCE = 12;

type Options = {
  width: number;
  height: number;
  texts?: readonly BoardText[];
  /** How much finer than the screen it paints, for a board that is shown enlarged. */
  detail: number;
  /** What an earlier painter made of the same strokes; it is shown until this one has caught up. */
  former?: Layer;
};

type Layer = { image: SkImage; density: number };

/** Turns strokes into pictures of a board, at a cost that doesn't grow with their number. */
export function createPainter({ width, height, texts, detail, former }: Options) {
  const density = PixelRatio.get() * detail;
  const surface = Skia.Surface.Make(Math.ceil(width * density), Math.ceil(height * density));
  const canvas = surface?.getCanvas();
  canvas?.scale(density, density);
  // Without memory for the image it is slow, but still right.
  const most = surface ? LOOSE : Infinity;
  const paintBetweenTexts = placeTexts(texts, { width, height });
  const burnt: Stroke[] = [];
  /** The two latest of the kept images, with the number of their strokes. */
  const kept: { image: SkImage; count: number }[] = [];
  const takeLayer = (): Layer | undefined => {
    surface?.flush();
    return surface ? { image: surface.makeImageSnapshot(), density } : undefined;
  };
  let layer = takeLayer();
  let isFirst = true;

  /** Whether strokes wait that the last frame had no time for. */
  const isBehind = (strokes: readonly Stroke[]) => strokes.length - burnt.length >= most;

  /** Takes strokes that are gone, or lie higher now, out of the image and draws anew what was under and over them. */
  const mend = (target: SkCanvas, strokes: readonly Stroke[]) => {
    const wrong = burnt.findIndex((stroke, place) => stroke !== strokes[place]);
    while (kept.length && kept[kept.length - 1].count > wrong) kept.pop()!.image.dispose();
    if (kept.length) {
      const { image, count } = kept[kept.length - 1];
      burnt.length = count;
      target.clear(nothing);
      drawImage(target, image, density);
      return;
    }
    const gone: Stroke[] = [];
    for (const stroke of burnt.splice(0)) (stroke === strokes[burnt.length] ? burnt : gone).push(stroke);
    // Whole pixels, and one more for lines thinner than a pixel.
    const { left, top, right, bottom } = gone.map(stroke => areaOn(width, stroke)).reduce(unite);
    const area = {
      left: Math.floor(left * density - 1) / density,
      top: Math.floor(top * density - 1) / density,
      right: Math.ceil(right * density + 1) / density,
      bottom: Math.ceil(bottom * density + 1) / density,
    };
    target.save();
    target.clipRect(
      Skia.XYWHRect(area.left, area.top, area.right - area.left, area.bottom - area.top),
      ClipOp.Intersect,
      false,
    );
    target.clear(nothing);
    for (const stroke of burnt) if (overlap(areaOn(width, stroke), area)) drawStroke(target, stroke, width);
    target.restore();
  };

  /** Brings the image up to the strokes. */
  const burn = (target: SkCanvas, strokes: readonly Stroke[]) => {
    const isRight = burnt.every((stroke, place) => stroke === strokes[place]);
    if (!isRight) {
      // What was in sight stays there until all strokes are in the image again.
      if (former) layer?.image.dispose();
      else former = layer;
      layer = undefined;
      mend(target, strokes);
    }
    const isFull = isBehind(strokes);
    const end = performance.now() + PATIENCE;
    while (isFull && burnt.length < strokes.length && performance.now() < end) {
      drawStroke(target, strokes[burnt.length], width);
      burnt.push(strokes[burnt.length]);
    }
    if (isRight && !isFull) return;
    layer?.image.dispose();
    layer = takeLayer();
    if (!layer || burnt.length < (kept[kept.length - 1]?.count ?? 0) + STEP) return;
    kept.push({ image: surface!.makeImageSnapshot(), count: burnt.length });
    if (kept.length > 2) kept.shift()!.image.dispose();
  };

  return {
    isBehind,
    /** The picture of a frame, with the stroke that is being drawn on top. */
    paint(strokes: readonly Stroke[], live?: Line) {
      if (canvas) burn(canvas, strokes);
      if (!isBehind(strokes)) {
        former?.image.dispose();
        former = undefined;
      }
      const shown = former ?? layer;
      const loose = former ? strokes.slice(-most) : strokes.slice(burnt.length, burnt.length + most);
      return createPicture(frame => {
        frame.scale(detail, detail);
        if (isFirst) warmUp(frame, width);
        isFirst = false;
        paintBetweenTexts(frame, () => {
          if (shown) drawImage(frame, shown.image, shown.density);
          for (const stroke of loose) drawStroke(frame, stroke, width);
          if (live) drawStroke(frame, live, width);
        });
      });
    },
    /** Gives back the memory, but for the layer, which a following painter may show for a while. */
    end() {
      surface?.dispose();
      kept.splice(0).forEach(({ image }) => image.dispose());
      if (former) layer?.image.dispose();
      return former ?? layer;
    },
  };
}

/** Draws thin and thick lines and erases them. What the phone prepares for that would otherwise hold up the first real stroke. */
function warmUp(canvas: SkCanvas, width: number) {
  const stroke: Line = { color: '#000000FF', width: 1, size: [width, width], points: [20, 20, 30, 24, 40, 20, 36, 40] };
  [stroke, { ...stroke, width: 4 }, { ...stroke, width: 28, color: '#00000000' }].forEach(trial =>
    drawStroke(canvas, trial, width),
  );
}

function drawImage(canvas: SkCanvas, image: SkImage, density: number) {
  const width = image.width(),
    height = image.height();
  canvas.drawImageRect(
    image,
    Skia.XYWHRect(0, 0, width, height),
    Skia.XYWHRect(0, 0, width / density, height / density),
    plain,
  );
}

const nothing = Skia.Color('transparent');
const plain = Skia.Paint();
const ink = Skia.Paint();
ink.setAntiAlias(true);
ink.setStyle(PaintStyle.Stroke);
ink.setStrokeCap(StrokeCap.Round);
ink.setStrokeJoin(StrokeJoin.Round);

/** Draws on a transparent layer, so that an eraser takes away strokes and nothing else. */
export function drawStroke(canvas: SkCanvas, stroke: Line, boardWidth: number) {
  const { points } = stroke;
  const last = points.length - 2;
  const builder = Skia.PathBuilder.Make();
  builder.moveTo(points[0], points[1]);
  for (let at = 2; at < last; at += 2)
    builder.quadTo(
      points[at],
      points[at + 1],
      (points[at] + points[at + 2]) / 2,
      (points[at + 1] + points[at + 3]) / 2,
    );
  // A touch without a movement leaves a dot.
  builder.lineTo(points[last] + (last ? 0 : 0.1), points[last + 1]);
  const path = builder.build();

  ink.setStrokeWidth(stroke.width);
  ink.setColor(Skia.Color(stroke.color));
  ink.setBlendMode(isEraser(stroke) ? BlendMode.Clear : BlendMode.SrcOver);
  const scale = scaleOn(boardWidth, stroke);
  canvas.save();
  canvas.scale(scale, scale);
  canvas.drawPath(path, ink);
  canvas.restore();
  // A browser's engine keeps them until it is told.
  path.dispose();
  builder.dispose();
}
