import { createContext } from 'react';

/** Whether the scene that a component belongs to is in front. What stands over all scenes always is. */
export const SceneInFront = createContext(true);
