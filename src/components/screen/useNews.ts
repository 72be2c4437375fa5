import { use, useEffect, useEffectEvent, useRef } from 'react';
import { NavigationRouteContext } from '@react-navigation/native';
import { useRenewals } from '@/utils/renewals';
import { useIsInSight } from './useIsInSight';

/**
 * Brings up to date what is in sight, and what isn't once it comes there: when somebody comes back to the app, and when
 * a notification refreshes the scene in front by giving it its parameters anew. With `atFirst` it also loads at first.
 */
export function useNews(renew: () => unknown, { atFirst = false } = {}) {
  const params = use(NavigationRouteContext)?.params;
  const renewals = useRenewals();
  const isInSight = useIsInSight();
  const seen = useRef(atFirst ? undefined : { params, renewals });
  const onNews = useEffectEvent(renew);
  useEffect(() => {
    if (!isInSight || (params === seen.current?.params && renewals === seen.current?.renewals)) return;
    seen.current = { params, renewals };
    onNews();
  }, [isInSight, params, renewals]);
}
