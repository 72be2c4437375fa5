import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { readFile, toFileURL } from './fileURL';

/** Draws a view as it stands on the screen into a PNG picture, and gives its uri. */
export async function capture(view: ComponentRef<typeof View>, name: string) {
  const { captureRef } = await import('react-native-view-shot');
  return toFileURL(await readFile(await captureRef(view, { format: 'png', quality: 1, result: 'data-uri' })), `${name}.png`);
}
