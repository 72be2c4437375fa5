import { ImageFormat, Skia, type SkImage } from '@shopify/react-native-skia';
import type { Stroke } from '@/utils/board/ink';
import { readImage } from '@/utils/platform/boardContent';
import { drawStroke } from './createPainter';
import { placeTexts, type BoardText } from './placeTexts';

type Size = { width: number; height: number };
export type Board = { strokes: readonly Stroke[]; size: Size; image?: string; texts?: readonly BoardText[] };

export type PictureOptions = {
  imageType?: 'png' | 'jpg';
  /** Without the white ground. A JPEG always has it. */
  transparent?: boolean;
  includeImage?: boolean;
  includeText?: boolean;
  /** Only what lies over the image. */
  cropToImageSize?: boolean;
};

/** Pixels on the picture's longer side: enough to read printed notes. */
const LENGTH = 2000;

/** The board as the bytes of a picture. Every stroke is drawn anew, so that it is sharp at this size. */
export async function encodePicture({
  strokes,
  size,
  image,
  texts,
  imageType = 'png',
  transparent = false,
  includeImage = true,
  includeText = true,
  cropToImageSize = false,
}: Board & PictureOptions) {
  const picture = image && (includeImage || cropToImageSize) ? await readImage(image) : null;
  const fitted = picture ? fit(picture, size) : { x: 0, y: 0, ...size };
  const area = cropToImageSize ? fitted : { x: 0, y: 0, ...size };
  const scale = LENGTH / Math.max(area.width, area.height);

  const surface = Skia.Surface.Make(Math.round(area.width * scale), Math.round(area.height * scale));
  if (!surface) throw new Error('The phone has no memory for the picture.');
  const canvas = surface.getCanvas();
  if (imageType === 'jpg' || !transparent) canvas.clear(Skia.Color('white'));
  canvas.scale(scale, scale);
  canvas.translate(-area.x, -area.y);
  if (picture && includeImage)
    canvas.drawImageRect(
      picture,
      Skia.XYWHRect(0, 0, picture.width(), picture.height()),
      Skia.XYWHRect(fitted.x, fitted.y, fitted.width, fitted.height),
      Skia.Paint(),
    );
  placeTexts(includeText ? texts : [], size)(canvas, () => {
    canvas.saveLayer();
    for (const stroke of strokes) drawStroke(canvas, stroke, size.width);
    canvas.restore();
  });
  surface.flush();
  const sheet = surface.makeImageSnapshot();
  const bytes = sheet.encodeToBytes(
    imageType === 'png' ? ImageFormat.PNG : ImageFormat.JPEG,
    90,
  ) as Uint8Array<ArrayBuffer>;
  // Some ten megabytes each, which a browser's engine would keep.
  [sheet, surface, picture].forEach(used => used?.dispose());
  return bytes;
}

/** Where a picture lies that is fitted into the board. */
function fit(picture: SkImage, size: Size) {
  const scale = Math.min(size.width / picture.width(), size.height / picture.height());
  const width = picture.width() * scale,
    height = picture.height() * scale;
  return { x: (size.width - width) / 2, y: (size.height - height) / 2, width, height };
}
