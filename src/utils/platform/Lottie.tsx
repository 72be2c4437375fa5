import { useEffect, useEffectEvent } from 'react';
import LottieView from 'lottie-react-native';
import type { LottieProps } from './lottieTypes';

/** Phones have the player from the start. */
export const preloadLottie = () => {};

/** Plays a vector animation. One that can't be played ends at once. */
export function Lottie({ json, size, isLooping = false, onEnd }: LottieProps) {
  const source = parse(json);
  const end = useEffectEvent(() => onEnd?.());
  const isBroken = !source;
  useEffect(() => {
    if (isBroken) end();
  }, [isBroken]);
  if (!source) return null;
  return (
    <LottieView
      source={source}
      autoPlay
      loop={isLooping}
      style={{ width: size, height: size }}
      onAnimationFinish={isCancelled => {
        if (!isCancelled) onEnd?.();
      }}
      onAnimationFailure={() => onEnd?.()}
    />
  );
}

function parse(json: string) {
  try {
    return JSON.parse(json);
  } catch {
    return null;
  }
}
