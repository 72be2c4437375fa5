import { Vibration } from 'react-native';

/** Waits and vibrates in turns until the function it gives is called. */
export function vibrateRepeatedly(wait: number, duration: number) {
  Vibration.vibrate([wait, duration], true);
  return () => Vibration.cancel();
}

export const vibrate = (duration: number) => Vibration.vibrate(duration);
