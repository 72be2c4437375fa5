import { use } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { PageShown } from './PageShown';

/** Whether the scene is in front, with the page in view that the component stands on. */
export function useIsInSight() {
  const isSceneShown = useIsFocused();
  return use(PageShown) && isSceneShown;
}
