import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useLoop } from '@/utils/useLoop';

/** When a movement that starts fast and slows down has done each fifth of its way. */
const fifths = [0, 0.2, 0.4, 0.6, 0.8, 1].map(done => 1 - Math.sqrt(1 - done));

/** Its content shakes and swings like a bell, again and again, while something waits behind it. */
export function Ringing({ children }: { children: ReactNode }) {
  const time = useLoop(1500);
  const shake = time.interpolate({ inputRange: fifths, outputRange: [0, -2, 2, -2, 2, 0] });
  const swing = time.interpolate({
    inputRange: fifths,
    outputRange: ['0deg', '15deg', '-10deg', '5deg', '-5deg', '0deg'],
  });
  return <Animated.View style={{ transform: [{ translateX: shake }, { rotate: swing }] }}>{children}</Animated.View>;
}
