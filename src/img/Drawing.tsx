import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Svg } from '@/utils/platform/svg';

type DrawingProps = {
  /** Width and height of the space drawn in. */
  space: [number, number];
  height: number;
  /** What it shows, for screen readers; without it they pass over the drawing. */
  label?: string;
  /** Cut to a circle. */
  isRound?: boolean;
  children: ReactNode;
};

/** A vector drawing as high as asked and as wide as its space makes it. */
export function Drawing({ space: [across, down], height, label, isRound = false, children }: DrawingProps) {
  const spoken = label ? ({ accessible: true, role: 'img', 'aria-label': label } as const) : { 'aria-hidden': true };
  return (
    <View
      {...spoken}
      style={[{ width: (height * across) / down, height }, isRound && { borderRadius: height / 2, overflow: 'hidden' }]}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${across} ${down}`}>
        {children}
      </Svg>
    </View>
  );
}
