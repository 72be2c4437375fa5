import { useEffect } from 'react';

const unfinished = new Set<object>();

/** Says that something is going on that would be lost with the app, such as a call. Gives the function for when it is over. */
export function addUnfinished() {
  const thing = {};
  unfinished.add(thing);
  return () => void unfinished.delete(thing);
}

/** Says so of something in a component, such as a text that somebody is writing. */
export const useUnfinished = (isUnfinished: boolean) =>
  useEffect(() => (isUnfinished ? addUnfinished() : undefined), [isUnfinished]);

export const hasUnfinished = () => unfinished.size > 0;
