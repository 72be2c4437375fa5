import { Asset } from 'expo-asset';
import { vibrateRepeatedly } from './vibration';

/** Rings and vibrates for an incoming call until the function it gives is called. */
export function ring() {
  const sound = new Audio(Asset.fromModule(require('@/sounds/ring.wav')).uri);
  sound.loop = true;
  // Browsers play nothing before the page was touched.
  sound.play().catch(() => {});
  const stopVibrating = vibrateRepeatedly(1000, 2000);
  return () => {
    stopVibrating();
    sound.pause();
  };
}
