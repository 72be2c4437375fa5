import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

/** The browser's navigation would take covered scenes out of the layout, and their lists would lose their place. */
export const sceneOptions = { presentation: 'transparentModal' } as const;

/** A covered scene keeps its size, but nobody sees or reaches it. */
export function SceneFrame({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  return <View style={[{ flex: 1 }, !isFocused && hidden]}>{children}</View>;
}

const hidden = { visibility: 'hidden' } as ViewStyle;
