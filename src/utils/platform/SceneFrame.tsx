import type { ReactNode } from 'react';

export const sceneOptions = {};

/** Phones keep what a scene covers as it is. */
export const SceneFrame = ({ children }: { children: ReactNode }) => children;
