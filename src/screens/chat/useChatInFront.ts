import { useEffect } from 'react';
import { useIsInSight } from '@/components/screen/useIsInSight';
import { showPushesInFront } from '@/utils/platform/push';

/** How many screens of a chat are in front. One can appear before the last one is gone. */
let inFront = 0;
const count = (change: number) => {
  inFront += change;
  showPushesInFront(inFront === 0);
};

/** While a chat or the list of them is in front, news show there and not as a notification over it. */
export function useChatInFront() {
  const isInSight = useIsInSight();
  useEffect(() => {
    if (!isInSight) return;
    count(1);
    return () => count(-1);
  }, [isInSight]);
}
