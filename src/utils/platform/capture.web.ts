import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { toFileURL } from './fileURL';

/** Draws a view as it stands on the screen into a PNG picture, and gives its uri. */
export async function capture(view: ComponentRef<typeof View>, name: string) {
  const { default: draw } = await import('html2canvas-pro');
  // As sharp as on a phone.
  const canvas = await draw(view as unknown as HTMLElement, { useCORS: true, scale: 3 });
  const picture = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve));
  return toFileURL(picture!, `${name}.png`);
}
