import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Draws a view as it stands on the screen into a PNG picture among the caches, and gives its uri. */
export const capture = (view: ComponentRef<typeof View>, fileName: string) => captureRef(view, { format: 'png', quality: 1, fileName });
