import { useEffect, useEffectEvent, useRef } from 'react';
import type { LottieProps } from './lottieTypes';

// This player runs no scripts that an animation may carry.
const loadPlayer = () => import('lottie-web/build/player/lottie_light');
export const preloadLottie = () => void loadPlayer().catch(() => {});

/** Plays a vector animation. */
export function Lottie({ json, size, isLooping = false, onEnd }: LottieProps) {
  const box = useRef<HTMLDivElement>(null);
  const end = useEffectEvent(() => onEnd?.());

  useEffect(() => {
    let stop = () => {};
    let isGone = false;
    void loadPlayer()
      .then(({ default: lottie }) => {
        if (isGone || !box.current) return;
        const animation = lottie.loadAnimation({
          container: box.current,
          renderer: 'svg',
          loop: isLooping,
          autoplay: true,
          animationData: JSON.parse(json),
        });
        animation.addEventListener('complete', () => end());
        stop = () => animation.destroy();
      })
      .catch(() => end());
    return () => {
      isGone = true;
      stop();
    };
  }, [json, isLooping]);

  return <div ref={box} aria-hidden style={{ width: size, height: size }} />;
}
