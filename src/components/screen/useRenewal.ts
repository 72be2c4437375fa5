import { useEffect, useEffectEvent } from 'react';
import { useIsFocused, useRoute } from '@react-navigation/native';

/** Loads what a scene shows whenever somebody comes back to it, or a notification refreshes it. */
export function useRenewal(load: () => unknown) {
  const isFocused = useIsFocused();
  const { params } = useRoute();
  const renew = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) renew();
  }, [isFocused, params]);
}
