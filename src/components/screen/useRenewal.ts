import { useEffect, useEffectEvent } from 'react';
import { useIsFocused, useRoute } from '@react-navigation/native';
import { useRenewals } from '@/utils/renewals';

/** Loads what a scene shows whenever somebody comes back to it or to the app, or a notification refreshes it. */
export function useRenewal(load: () => unknown) {
  const isFocused = useIsFocused();
  const { params } = useRoute();
  const renewals = useRenewals();
  const renew = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) renew();
  }, [isFocused, params, renewals]);
}
