import { useEffect, useState } from 'react';

const MINUTE = 60_000;

/** The time, for what tells how long it is to go. It moves on each minute. */
export function useNow() {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), MINUTE);
    return () => clearInterval(timer);
  }, []);
  return now;
}
