import { useSyncExternalStore } from 'react';
import { addUnfinished } from './unfinished';

const windows = new Set<() => void>();
const listeners = new Set<() => void>();
const tell = () => listeners.forEach(listener => listener());

/** Says that a window lies over the scenes, and how it closes unless it has to be answered. Gives the function for when it has. */
export function addWindow(close = () => {}) {
  const finish = addUnfinished();
  windows.add(close);
  tell();
  return () => {
    finish();
    windows.delete(close);
    tell();
  };
}

/** For a link or a notification, which would open what it leads to behind them. What has to be answered stays. */
export const closeWindows = () => windows.forEach(close => close());

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Whether a window lies over the scenes. */
export const useHasWindow = () => useSyncExternalStore(listen, () => windows.size > 0);
