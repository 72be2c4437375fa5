import type { ComponentRef } from 'react';
import { File } from 'expo-file-system';
import { Skia, TextAlign, type SkCanvas, type SkiaPictureView, type SkPicture } from '@shopify/react-native-skia';
import type {} from '@shopify/react-native-skia/lib/typescript/src/views/api';
import type { TextLook } from './boardTextTypes';

/** Shows a picture without the detour over a render, which would cost the pen a frame. */
export function showPicture(view: ComponentRef<typeof SkiaPictureView>, picture: SkPicture) {
  SkiaViewApi.setJsiProperty(view.nativeId, 'picture', picture);
  view.redraw();
}

/** Lays a text out in the phone's own fonts. */
export function layOutText({ text, font, fontSize, color, alignment, lineHeightMultiple }: TextLook) {
  const style = {
    color: Skia.Color(color),
    fontFamilies: font ? [font] : [],
    fontSize,
    heightMultiplier: lineHeightMultiple,
  };
  const paragraph = Skia.ParagraphBuilder.Make({ textAlign: TextAlign[alignment] })
    .pushStyle(style)
    .addText(text)
    .build();
  paragraph.layout(Number.MAX_SAFE_INTEGER);
  const width = Math.ceil(paragraph.getLongestLine());
  paragraph.layout(width);
  return {
    width,
    height: paragraph.getHeight(),
    paint: (canvas: SkCanvas, x: number, y: number) => paragraph.paint(canvas, x, y),
  };
}

export async function readImage(uri: string) {
  // Skia would wait for ever for a file that the phone has cleared away.
  if (uri.startsWith('file:') && !new File(uri).exists) throw new Error('The picture is gone.');
  const image = Skia.Image.MakeImageFromEncoded(await Skia.Data.fromURI(uri));
  if (!image) throw new Error('The picture cannot be read.');
  return image;
}
