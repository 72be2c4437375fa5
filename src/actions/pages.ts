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
 * come, and `update` changes one of its fields. `keyOf` tells its items apart where they have no `id`.
 */
export function pagesOf<Held extends typeof paging, List extends keyof Held>(
  record: (state: State) => Held,
  list: List,
  update: (change: FieldChange<Held>) => UnknownAction,
  keyOf?: (item: ItemOf<Held[List]>) => unknown,
) {
  type Item = ItemOf<Held[List]>;
  const bring = loader();
  return (page: number, ask: () => Promise<Omit<Page<Item>, 'current_page'>>) =>
    bring(ask, ({ data, last_page: maxPage }, dispatch, getState) => {
      const held = record(getState())[list] as Item[];
      const set = (prop: keyof Held, value: unknown) => dispatch(update({ prop, value } as FieldChange<Held>));
      set(list, withPage(held, data, page, keyOf));
      set('page', page);
      set('maxPage', maxPage);
    });
}
