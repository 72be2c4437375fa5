import { AppState } from 'react-native';

/** Not behind another app, nor on a locked phone. */
export const isAppInFront = () => AppState.currentState === 'active';

/** Tells whenever the app comes to the front or leaves it. Gives the function that stops listening. */
export function onAppState(listener: (isInFront: boolean) => void) {
  let wasInFront = isAppInFront();
  const subscription = AppState.addEventListener('change', state => {
    const isInFront = state === 'active';
    if (isInFront !== wasInFront) listener((wasInFront = isInFront));
  });
  return () => subscription.remove();
}

/** Does it now, or as soon as the app is in front again. */
export function onceInFront(work: () => void) {
  if (isAppInFront()) return work();
  const stop = onAppState(() => {
    stop();
    work();
  });
}
