import { useEffect, useState } from 'react';

/** For each open window what has opened it, and what had opened the window that this was in. */
const open = new Set<(Element | null)[]>();

/**
 * What the keyboard was on as a window of the browser build opened. It goes back there afterwards; from a window that a
 * menu has opened, whose rows are gone by then, to what had opened the menu.
 */
export function useOpener() {
  const [openers] = useState(() => [document.activeElement, ...(Array.from(open).at(-1) ?? [])]);
  useEffect(() => {
    open.add(openers);
    return () => {
      open.delete(openers);
      // The next window has it already.
      if (document.activeElement !== document.body) return;
      const opener = openers.find(each => each?.isConnected);
      if (opener instanceof HTMLElement) opener.focus({ preventScroll: true });
    };
  }, [openers]);
  return openers[0];
}
