import LottieView from 'lottie-react-native';
import type { LottieProps } from './lottieTypes';

/** Plays a vector animation. */
export function Lottie({ json, size, isLooping = false, onEnd }: LottieProps) {
  return (
    <LottieView
      source={JSON.parse(json)}
      autoPlay
      loop={isLooping}
      style={{ width: size, height: size }}
      onAnimationFinish={isCancelled => { if (!isCancelled) onEnd?.(); }}
    />
  );
}
