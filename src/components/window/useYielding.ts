import { use, useEffect, useEffectEvent } from 'react';
import { SceneInFront } from '@/components/screen/SceneInFront';
import { addWindow } from '@/utils/openWindows';

/**
 * Whether an open window shows: not while another scene lies over its own. Without `close` it is there again afterwards;
 * else it closes when a link or a notification leads elsewhere.
 */
export function useYielding(isOpen: boolean, close?: () => void) {
  const yieldWay = useEffectEvent(() => close?.());
  useEffect(() => (isOpen ? addWindow(() => yieldWay()) : undefined), [isOpen]);
  return use(SceneInFront) && isOpen;
}
