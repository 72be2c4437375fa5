import { useEffect, useState, useSyncExternalStore } from 'react';
import { StatusBar as WindowStatusBar, type StatusBarProps } from 'react-native';

type Look = Pick<StatusBarProps, 'hidden' | 'barStyle'>;

/** In the order in which they came; of two that say something, the later one holds. */
const looks = new Map<object, Look>();
const listeners = new Set<() => void>();
let options = { statusBarHidden: false, statusBarStyle: 'dark' as 'dark' | 'light' };

function update() {
  const last = <Name extends keyof Look>(name: Name) =>
    [...looks.values()].map(look => look[name]).findLast(value => value !== undefined);
  const statusBarHidden = last('hidden') ?? false;
  const statusBarStyle = last('barStyle') === 'light-content' ? 'light' : 'dark';
  // Most scenes have the same, and a change draws the navigation anew.
  if (statusBarHidden === options.statusBarHidden && statusBarStyle === options.statusBarStyle) return;
  options = { statusBarHidden, statusBarStyle };
  listeners.forEach(listener => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** An iPhone asks the scene in front for the look of the status bar, and only windows for what React Native's own component says. */
export function StatusBar({ hidden, barStyle }: Look) {
  const [key] = useState(() => ({}));
  useEffect(() => {
    looks.set(key, { hidden, barStyle });
    update();
  }, [key, hidden, barStyle]);
  useEffect(
    () => () => {
      looks.delete(key);
      update();
    },
    [key],
  );
  return <WindowStatusBar hidden={hidden} barStyle={barStyle} />;
}

/** What the scenes have to know of it. */
export const useStatusBarOptions = () => useSyncExternalStore(subscribe, () => options);
