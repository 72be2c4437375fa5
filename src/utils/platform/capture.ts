import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Draws a view as it stands on the screen into a PNG picture among the caches, and gives its uri. Pictures in it are `CapturedPicture`s. */
export async function capture(view: ComponentRef<typeof View>, name: string) {
  // Android wants three signs at least, and no folders.
  const fileName = name.replace(/[^\p{L}\p{N}._-]+/gu, '_').padEnd(3, '_');
  const path = await captureRef(view, { format: 'png', quality: 1, fileName });
  return path.startsWith('/') ? `file://${path}` : path;
}
