import { useEffect } from 'react';
import { lockToPortrait, unlockOrientation } from '@/utils/platform/orientation';

/** Lets a phone turn as it is held while the component is there. */
export function useFreeOrientation() {
  useEffect(() => {
    void unlockOrientation();
    return () => {
      void lockToPortrait();
    };
  }, []);
}
