import { useState } from 'react';
import type { Page } from '@/api/page';
import { withPage } from '@/utils/lists';

/**
 * Holds a list that belongs to one open screen alone. What it gives goes to a `PagedList`; `load(1)` begins it anew.
 */
export function useHeldPages<Item extends { id: unknown }>(ask: (page: number) => Promise<Page<Item>>) {
  const [held, setHeld] = useState({ data: [] as Item[], page: 1, maxPage: 1 });
  const load = async (page: number) => {
    const { data, last_page: maxPage } = await ask(page);
    setHeld(held => ({ data: withPage(held.data, data, page), page, maxPage }));
  };
  return { ...held, load };
}
