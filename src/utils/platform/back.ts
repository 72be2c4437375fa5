import { BackHandler } from 'react-native';

/**
 * Calls the listener when the phone's back button is pressed; the last one added is asked first, and one that
 * answers true ends it. Gives the function that stops listening.
 */
export function onBack(listener: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}

export const exitApp = () => BackHandler.exitApp();
