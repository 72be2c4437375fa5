import { useState } from 'react';
import { loader } from '@/actions/request';
import type { Page } from '@/api/page';
import { useAppDispatch } from '@/store';
import { withPage } from '@/utils/lists';

/**
 * Holds a list that belongs to one open screen alone. What it gives goes to a `PagedList`; `load(1)` begins it anew.
 */
export function useHeldPages<Item extends { id: unknown }>(ask: (page: number) => Promise<Page<Item>>) {
  const dispatch = useAppDispatch();
  const [held, setHeld] = useState({ data: [] as Item[], page: 1, maxPage: 1 });
  const [bring] = useState(() => loader());
  const load = (page: number) =>
    dispatch(
      bring.orFail(
        () => ask(page),
        ({ data, last_page: maxPage }) => setHeld(held => ({ data: withPage(held.data, data, page), page, maxPage })),
      ),
    );
  return { ...held, load };
}
