import { useEffect, useState } from 'react';
import { onAppState } from './platform/appState';

/**
 * The time, for everything that shows or depends on it. It moves on after so many seconds, and when the app comes back to the
 * front: phones hold its timers meanwhile.
 */
export function useNow(seconds = 60) {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const moveOn = () => setNow(new Date());
    const timer = setInterval(moveOn, seconds * 1000);
    const stop = onAppState(moveOn);
    return () => {
      clearInterval(timer);
      stop();
    };
  }, [seconds]);
  return now;
}
