import { getOrientationAsync, lockAsync, Orientation, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import { isTablet } from './device';

// Desktop browsers refuse every lock, and some phones do.
const quietly = (change: Promise<void>) => change.catch(() => {});

const isUpright = (orientation: Orientation) =>
  orientation === Orientation.PORTRAIT_UP || orientation === Orientation.PORTRAIT_DOWN;

export const lockToLandscape = () => quietly(lockAsync(OrientationLock.LANDSCAPE));
export const unlockOrientation = () => quietly(unlockAsync());
/** Phones stay upright; tablets turn as they like, also when they were locked before. */
export const lockToPortrait = () =>
  isTablet() ? unlockOrientation() : quietly(lockAsync(OrientationLock.PORTRAIT_UP));

/** Keeps the screen upright or lying, as it is now. */
export async function lockAsHeld() {
  const orientation = await getOrientationAsync().catch(() => Orientation.UNKNOWN);
  if (isUpright(orientation)) await lockToPortrait();
  else if (orientation !== Orientation.UNKNOWN) await lockToLandscape();
}
