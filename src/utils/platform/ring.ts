import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { vibrateRepeatedly } from './vibration';

/** Rings and vibrates for an incoming call until the function it gives is called. */
export function ring() {
  const player = createAudioPlayer(require('@/sounds/ring.wav'));
  player.loop = true;
  // The phone's silent switch holds for calls too.
  void setAudioModeAsync({ playsInSilentMode: false, interruptionMode: 'doNotMix' });
  player.play();
  const stopVibrating = vibrateRepeatedly(1000, 2000);
  return () => {
    stopVibrating();
    player.remove();
  };
}
