import { useContext, useEffect, useEffectEvent, useRef } from 'react';
import { NavigationRouteContext } from '@react-navigation/native';

/** Brings what a scene shows up to date. Notifications refresh the scene in front by giving it its parameters anew. */
export function useNews(renew: () => void) {
  const params = useContext(NavigationRouteContext)?.params;
  const seen = useRef(params);
  const onNews = useEffectEvent(renew);
  useEffect(() => {
    if (params === seen.current) return;
    seen.current = params;
    onNews();
  }, [params]);
}
