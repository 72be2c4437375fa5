import { Skia, type SkCanvas, type SkPicture } from '@shopify/react-native-skia';
import type { SkiaPictureViewHandle } from '@shopify/react-native-skia/lib/module/views/SkiaPictureView.web';
import type { TextLook } from './boardTextTypes';

export const showPicture = (view: object, picture: SkPicture) => (view as SkiaPictureViewHandle).setPicture(picture);

/** The drawing engine has no fonts in a browser, so the page writes the text and gives its picture. */
export function layOutText({ text, font = 'sans-serif', fontSize, color, alignment, lineHeightMultiple }: TextLook) {
  const sheet = document.createElement('canvas');
  const pen = sheet.getContext('2d')!;
  const face = `${fontSize}px ${font}`;
  pen.font = face;
  const lines = text.split('\n').map(line => ({ line, length: pen.measureText(line).width }));
  const lineHeight = fontSize * 1.2 * lineHeightMultiple;
  const width = Math.ceil(Math.max(1, ...lines.map(({ length }) => length)));
  const height = Math.ceil(lines.length * lineHeight);

  sheet.width = width * SHARPNESS;
  sheet.height = height * SHARPNESS;
  pen.scale(SHARPNESS, SHARPNESS);
  pen.font = face;
  pen.fillStyle = color;
  pen.textBaseline = 'middle';
  const shift = { Left: 0, Center: 0.5, Right: 1 }[alignment];
  lines.forEach(({ line, length }, place) => pen.fillText(line, (width - length) * shift, (place + 0.5) * lineHeight));
  const image = Skia.Image.MakeImageFromNativeBuffer(sheet);

  return {
    width,
    height,
    paint: (canvas: SkCanvas, x: number, y: number) =>
      canvas.drawImageRect(
        image,
        Skia.XYWHRect(0, 0, sheet.width, sheet.height),
        Skia.XYWHRect(x, y, width, height),
        Skia.Paint(),
      ),
  };
}

/** Read by the browser, which knows more kinds of pictures. */
export async function readImage(uri: string) {
  const image = Object.assign(new Image(), { crossOrigin: 'anonymous', src: uri });
  await image.decode();
  const sheet = Object.assign(document.createElement('canvas'), {
    width: image.naturalWidth,
    height: image.naturalHeight,
  });
  sheet.getContext('2d')!.drawImage(image, 0, 0);
  return Skia.Image.MakeImageFromNativeBuffer(sheet);
}

const SHARPNESS = 3;
