import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { evenStops, type LoopProps } from './loopTypes';

/** Moves or fades what is in it, again and again. */
export function Loop({ milliseconds: duration, opacity, x, degrees, stops, style, ...rest }: LoopProps) {
  const [time] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const turn = Animated.timing(time, { toValue: 1, duration, easing: Easing.linear, useNativeDriver: true });
    const loop = Animated.loop(turn);
    loop.start();
    return () => loop.stop();
  }, [time, duration]);

  const through = <Value extends number | string>(values: Value[]) =>
    time.interpolate({ inputRange: [...(stops ?? evenStops(values.map(Number)))], outputRange: values });
  return (
    <Animated.View
      {...rest}
      style={[
        style,
        opacity && { opacity: through([...opacity]) },
        {
          transform: [
            ...(x ? [{ translateX: through([...x]) }] : []),
            ...(degrees ? [{ rotate: through(degrees.map(value => `${value}deg`)) }] : []),
          ],
        },
      ]}
    />
  );
}
