import { Skia, TextAlign, type SkCanvas } from '@shopify/react-native-skia';
import type { TextLook } from './boardTextTypes';

/** Lays a text out in the phone's own fonts. */
export function layOutText({ text, font, fontSize, color, alignment, lineHeightMultiple }: TextLook) {
  const style = { color: Skia.Color(color), fontFamilies: font ? [font] : [], fontSize, heightMultiplier: lineHeightMultiple };
  const paragraph = Skia.ParagraphBuilder.Make({ textAlign: TextAlign[alignment] }).pushStyle(style).addText(text).build();
  paragraph.layout(Number.MAX_SAFE_INTEGER);
  const width = Math.ceil(paragraph.getLongestLine());
  paragraph.layout(width);
  return { width, height: paragraph.getHeight(), paint: (canvas: SkCanvas, x: number, y: number) => paragraph.paint(canvas, x, y) };
}

export async function readImage(uri: string) {
  const image = Skia.Image.MakeImageFromEncoded(await Skia.Data.fromURI(uri));
  if (!image) throw new Error('The picture cannot be read.');
  return image;
}
