import type { UnknownAction } from '@reduxjs/toolkit';
import type { Page } from '@/api/page';
import type { paging } from '@/reducers/paging';
import type { State } from '@/store';
import { withPage } from '@/utils/lists';
import type { FieldChange } from './form';
import { loader } from './request';

type ItemOf<List> = List extends readonly (infer Item)[] ? Item : never;

/**
 * Loads a list of the store page by page; the first page begins it anew. `record` holds the `list` and how far it has
 * come, and `update` changes one of its fields.
 */
export function pagesOf<Held extends typeof paging, List extends keyof Held>(
  record: (state: State) => Held,
  list: List,
  update: (change: FieldChange<Held>) => UnknownAction,
) {
  type Item = ItemOf<Held[List]>;
  const bring = loader();
  return (page: number, ask: () => Promise<Page<Item>>) =>
    bring(ask, ({ data, last_page: maxPage }, dispatch, getState) => {
      const held = record(getState())[list] as (Item & { id: unknown })[];
      const set = (prop: keyof Held, value: unknown) => dispatch(update({ prop, value } as FieldChange<Held>));
      set(list, withPage(held, data as typeof held, page));
      set('page', page);
      set('maxPage', maxPage);
    });
}
