import type { SkCanvas } from '@shopify/react-native-skia';
import { layOutText } from '@/utils/platform/boardContent';
import type { TextLook } from '@/utils/platform/boardTextTypes';

type Point = { x: number; y: number };

/** A text on the board, over the strokes or under them. */
export type BoardText = Partial<Omit<TextLook, 'text' | 'color'>> & {
  text: string;
  fontColor?: string;
  overlay?: 'TextOnSketch' | 'SketchOnText';
  position?: Point;
  /** Whether the position is in points or in parts of the board. */
  coordinate?: 'Absolute' | 'Ratio';
  /** The point of the text that lies on the position, in parts of its size. */
  anchor?: Point;
};

const corner = { x: 0, y: 0 };

/** Paints strokes between the texts under and over them. An eraser among the strokes leaves the texts alone. */
export function placeTexts(texts: readonly BoardText[] = [], board: { width: number; height: number }) {
  const placed = texts.map(
    ({
      overlay,
      position = corner,
      coordinate,
      anchor = corner,
      fontColor = '#000000',
      fontSize = 12,
      alignment = 'Left',
      lineHeightMultiple = 1,
      ...look
    }) => {
      const { width, height, paint } = layOutText({
        ...look,
        fontSize,
        alignment,
        lineHeightMultiple,
        color: fontColor,
      });
      const unit = coordinate === 'Ratio' ? board : { width: 1, height: 1 };
      return {
        isUnder: overlay === 'SketchOnText',
        paint: (canvas: SkCanvas) =>
          paint(canvas, position.x * unit.width - anchor.x * width, position.y * unit.height - anchor.y * height),
      };
    },
  );
  const under = placed.filter(({ isUnder }) => isUnder);
  const over = placed.filter(({ isUnder }) => !isUnder);

  return (canvas: SkCanvas, paintStrokes: () => void) => {
    under.forEach(({ paint }) => paint(canvas));
    if (under.length) canvas.saveLayer();
    paintStrokes();
    if (under.length) canvas.restore();
    over.forEach(({ paint }) => paint(canvas));
  };
}
