import { useEffect, useState } from 'react';
import { readItem, saveItem } from '@/utils/platform/storage';

/**
 * A figure of the home, or what it was at the last start until it is known: by that its place is held, and nothing moves
 * away from a finger. `first` is for the first start.
 */
export function useLastTime(name: string, known: number | undefined, first: number) {
  const [last, setLast] = useState(first);
  const place = `home@${name}`;
  useEffect(() => {
    readItem(place).then(
      text => text && setLast(Number(text)),
      () => {},
    );
  }, [place]);
  useEffect(() => {
    if (known !== undefined) saveItem(place, String(known)).catch(() => {});
  }, [place, known]);
  return known ?? last;
}
