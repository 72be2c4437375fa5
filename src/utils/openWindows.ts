const windows = new Set<() => void>();

/** Says how an open window closes. Gives the function for when it has. */
export function addWindow(close: () => void) {
  windows.add(close);
  return () => void windows.delete(close);
}

/** For a link or a notification, which would open what it leads to behind them. What has to be answered stays. */
export const closeWindows = () => windows.forEach(close => close());
