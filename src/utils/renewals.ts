import { useSyncExternalStore } from 'react';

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

/** Another number each time everything is to be brought up to date. */
export const useRenewals = () => useSyncExternalStore(subscribe, () => renewals);
