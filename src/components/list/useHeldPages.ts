import { useRef, useState } from 'react';
import { pager } from '@/actions/pages';
import type { Page } from '@/api/page';
import { useAppDispatch } from '@/store';

/**
 * Holds a list that belongs to one open screen alone. What it gives goes to a `PagedList`; `load(1)` begins it anew.
 * `keyOf` tells its items apart where they have no `id`.
 */
export function useHeldPages<Item>(ask: (page: number) => Promise<Page<Item>>, keyOf?: (item: Item) => unknown) {
  const dispatch = useAppDispatch();
  const [held, setHeld] = useState({ data: [] as Item[], page: 1, maxPage: 1 });
  const latest = useRef(held);
  const [bring] = useState(() => pager(keyOf));
  const keep = (value: typeof held) => {
    latest.current = value;
    setHeld(value);
  };
  const load = (page: number) => dispatch(bring(page, ask, () => latest.current, keep));
  return { ...held, load };
}
