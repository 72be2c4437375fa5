import { useSyncExternalStore } from 'react';
import { onAppState } from './platform/appState';

let renewals = 0;
const listeners = new Set<() => void>();
const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Has everything brought up to date that shows: at once what is in sight, the rest when it comes into sight. */
export function renewAll() {
  renewals++;
  listeners.forEach(listener => listener());
}

/** Does so whenever somebody comes back to the app: what has happened meanwhile reached the phone only. */
export const renewOnReturn = () => onAppState(isInFront => isInFront && renewAll());

/** Another number each time everything is to be brought up to date. */
export const useRenewals = () => useSyncExternalStore(subscribe, () => renewals);
