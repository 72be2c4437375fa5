import { PixelRatio } from 'react-native';
import { BlendMode, ClipOp, createPicture, PaintStyle, Skia, StrokeCap, StrokeJoin, type SkCanvas, type SkImage } from '@shopify/react-native-skia';
import { placeTexts, type BoardText } from './placeTexts';
import { areaOn, isEraser, overlap, scaleOn, unite, type Stroke } from './strokes';

/** So many strokes are drawn anew for each frame; older ones lie in one image. */
const LOOSE = 4;

/** Milliseconds that a frame may spend on moving strokes into the image. A long history takes several frames. */
const PATIENCE = 12;

type Options = {
  width: number;
  height: number;
  texts?: readonly BoardText[];
  /** How much finer than the screen it paints, for a board that is shown enlarged. */
  detail: number;
  /** What an earlier painter made of the same strokes; it is shown until the new one has caught up. */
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
    const gone: Stroke[] = [];
    for (const stroke of burnt.splice(0)) (stroke === strokes[burnt.length] ? burnt : gone).push(stroke);
    // Whole pixels, and one more for lines thinner than a pixel.
    const { left, top, right, bottom } = gone.map(stroke => areaOn(width, stroke)).reduce(unite);
    const area = { left: Math.floor(left * density - 1) / density, top: Math.floor(top * density - 1) / density, right: Math.ceil(right * density + 1) / density, bottom: Math.ceil(bottom * density + 1) / density };
    target.save();
    target.clipRect(Skia.XYWHRect(area.left, area.top, area.right - area.left, area.bottom - area.top), ClipOp.Intersect, false);
    target.clear(nothing);
    for (const stroke of burnt) if (overlap(areaOn(width, stroke), area)) drawStroke(target, stroke, width);
    target.restore();
  };

  /** Brings the image up to the strokes. */
  const burn = (target: SkCanvas, strokes: readonly Stroke[]) => {
    const isRight = burnt.every((stroke, place) => stroke === strokes[place]);
    if (!isRight) mend(target, strokes);
    const isFull = isBehind(strokes);
    const end = performance.now() + PATIENCE;
    while (isFull && burnt.length < strokes.length && performance.now() < end) {
      drawStroke(target, strokes[burnt.length], width);
      burnt.push(strokes[burnt.length]);
    }
    if (isRight && !isFull) return;
    layer?.image.dispose();
    layer = takeLayer();
  };

  return {
    isBehind,
    /** The picture of a frame, with the stroke that is being drawn on top. */
    paint(strokes: readonly Stroke[], live?: Stroke) {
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
          if (shown) {
            const imageWidth = shown.image.width(), imageHeight = shown.image.height();
            frame.drawImageRect(shown.image, Skia.XYWHRect(0, 0, imageWidth, imageHeight), Skia.XYWHRect(0, 0, imageWidth / shown.density, imageHeight / shown.density), plain);
          }
          for (const stroke of loose) drawStroke(frame, stroke, width);
          if (live) drawStroke(frame, live, width);
        });
      });
    },
    /** Gives back the memory, but for the layer, which a following painter may show for a while. */
    end() {
      surface?.dispose();
      if (former) layer?.image.dispose();
      return former ?? layer;
    },
  };
}

/** Draws thin and thick lines and erases them. What the phone prepares for that would otherwise hold up the first real stroke. */
function warmUp(canvas: SkCanvas, width: number) {
  const stroke: Stroke = { id: '', user: '', color: '#000000FF', width: 1, size: [width, width], points: [20, 20, 30, 24, 40, 20, 36, 40] };
  [stroke, { ...stroke, width: 4 }, { ...stroke, width: 28, color: '#00000000' }].forEach(trial => drawStroke(canvas, trial, width));
}

const nothing = Skia.Color('transparent');
const plain = Skia.Paint();
const ink = Skia.Paint();
ink.setAntiAlias(true);
ink.setStyle(PaintStyle.Stroke);
ink.setStrokeCap(StrokeCap.Round);
ink.setStrokeJoin(StrokeJoin.Round);

/** Draws on a transparent layer, so that an eraser takes away strokes and nothing else. */
export function drawStroke(canvas: SkCanvas, stroke: Stroke, boardWidth: number) {
  const { points } = stroke;
  const last = points.length - 2;
  const builder = Skia.PathBuilder.Make();
  builder.moveTo(points[0], points[1]);
  for (let at = 2; at < last; at += 2) builder.quadTo(points[at], points[at + 1], (points[at] + points[at + 2]) / 2, (points[at + 1] + points[at + 3]) / 2);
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
