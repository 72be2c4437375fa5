import { useEffect, useState } from 'react';

/** The time, for what tells how long it is to go. It moves on after so many seconds. */
export function useNow(seconds = 60) {
  const [now, setNow] = useState(() => new Date());
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), seconds * 1000);
    return () => clearInterval(timer);
  }, [seconds]);
  return now;
}
