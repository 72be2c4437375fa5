import { useEffect } from 'react';
import { lockAsHeld, lockToPortrait, unlockOrientation } from '@/utils/platform/orientation';

/** Lets the screen turn with the phone while the component is there. Not free, it stays as it is held then. */
export function useFreeOrientation(isFree = true) {
  useEffect(() => {
    void (isFree ? unlockOrientation() : lockAsHeld());
  }, [isFree]);
  useEffect(
    () => () => {
      void lockToPortrait();
    },
    [],
  );
}
