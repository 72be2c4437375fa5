import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { vibrateRepeatedly } from './vibration';

/** Rings and vibrates for an incoming call until the function it gives is called. */
export function ring() {
  const player = createAudioPlayer(require('@/sounds/ring.wav'));
  player.loop = true;
  let isOver = false;
  const play = () => {
    if (!isOver) player.play();
  };
  // The phone's silent switch holds for calls too, if it is known before the sound begins.
  void setAudioModeAsync({ playsInSilentMode: false, interruptionMode: 'doNotMix' }).then(play, play);
  const stopVibrating = vibrateRepeatedly(1000, 2000);
  return () => {
    isOver = true;
    stopVibrating();
    player.remove();
  };
}
