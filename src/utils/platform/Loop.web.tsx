import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { evenStops, type LoopProps } from './loopTypes';

/** The browser does it alone. Drawn by React sixty times a second, it would keep waiting scenes from ever being drawn. */
export function Loop({ milliseconds, opacity, x, degrees, stops, style, ...rest }: LoopProps) {
  const [{ loop }] = useState(() => {
    const frames = (stops ?? evenStops(opacity ?? x ?? degrees)).map((stop, place) => [
      `${stop * 100}%`,
      {
        ...(opacity && { opacity: opacity[place] }),
        ...((x || degrees) && {
          transform: `translateX(${x?.[place] ?? 0}px) rotate(${degrees?.[place] ?? 0}deg)`,
        }),
      },
    ]);
    return StyleSheet.create({
      loop: {
        animationKeyframes: [Object.fromEntries(frames)],
        animationDuration: `${milliseconds}ms`,
        animationTimingFunction: 'linear',
        animationIterationCount: 'infinite',
      } as ViewStyle,
    });
  });
  return <View {...rest} style={[style, loop]} />;
}
