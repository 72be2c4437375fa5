import { useEffect, useRef } from 'react';

/**
 * For what takes its time, such as a file that a phone has to load first. `begin` gives a question: whether it is still
 * waited for. It isn't once the person has given it up by `drop`, has begun another one, or has left.
 */
export function useWanted() {
  const latest = useRef<object>(null);
  const drop = () => {
    latest.current = null;
  };
  useEffect(() => drop, []);
  const begin = () => {
    const own = {};
    latest.current = own;
    return () => latest.current === own;
  };
  return { begin, drop };
}
