import type { Page } from '@/api/page';

/** One page of a list, counted from 1. */
export function pageOf<Entry>(entries: Entry[], page: string | number | null | undefined, size = 10): Page<Entry> {
  const current = Math.max(1, Number(page) || 1);
  return {
    data: entries.slice((current - 1) * size, current * size),
    current_page: current,
    last_page: Math.max(1, Math.ceil(entries.length / size)),
  };
}
