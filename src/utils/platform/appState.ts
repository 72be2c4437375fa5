import { AppState } from 'react-native';

/** Tells whenever the app comes to the front or leaves it. Gives the function that stops listening. */
export function onAppState(listener: (isInFront: boolean) => void) {
  let wasInFront = AppState.currentState === 'active';
  const subscription = AppState.addEventListener('change', state => {
    const isInFront = state === 'active';
    if (isInFront !== wasInFront) listener((wasInFront = isInFront));
  });
  return () => subscription.remove();
}
