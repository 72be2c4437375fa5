import { useEffect, useEffectEvent } from 'react';
import { onAppState } from '@/utils/platform/appState';

/** Loads at first, and again whenever the app comes to the front: what has happened meanwhile reached the phone only. */
export function useNews(load: () => unknown) {
  const ask = useEffectEvent(load);
  useEffect(() => {
    ask();
    return onAppState(isInFront => {
      if (isInFront) ask();
    });
  }, []);
}
