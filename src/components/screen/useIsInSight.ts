import { use } from 'react';
import { PageShown } from './PageShown';
import { SceneInFront } from './SceneInFront';

/** Whether the scene is in front, with the page in view that the component stands on. */
export function useIsInSight() {
  const isSceneShown = use(SceneInFront);
  return use(PageShown) && isSceneShown;
}
