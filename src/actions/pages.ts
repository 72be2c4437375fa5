import type { UnknownAction } from '@reduxjs/toolkit';
import { unseen } from '@/api/client';
import type { Page } from '@/api/page';
import type { paging } from '@/reducers/paging';
import type { State, Thunk } from '@/store';
import { renewed, withPage } from '@/utils/lists';
import { isOpen, type SceneKey } from '@/utils/navigation';
import type { FieldChange } from './form';
import { load, loader } from './request';

type Answer<Item> = Omit<Page<Item>, 'current_page'>;
/** Asks for one page of a list. */
type Ask<Item> = (page: number) => Promise<Answer<Item>>;
type Held<Item> = { data: Item[]; page: number; maxPage: number };

/**
 * In place of a page's number: all that the list holds, brought up to date without anybody having asked for it. It
 * changes at once when all is there, so that nobody loses their place.
 */
export const HELD = 0;

/** The same for a list that only these scenes show. Where none of them is open its beginning is enough. */
export const heldIn = (...scenes: SceneKey[]) => (scenes.some(isOpen) ? HELD : 1);

/**
 * Loads a list page by page; the first page begins it anew. `read` gives what is held, and `keep` takes what that becomes.
 * `keyOf` tells the items apart where they have no `id`.
 */
export function pager<Item>(keyOf?: (item: Item) => unknown) {
  const begin = loader();
  const goOn = loader();
  let beginnings = 0;
  let latest = 0;
  const withNext = (held: Held<Item>, page: number, { data, last_page: maxPage = held.maxPage }: Answer<Item>) => ({
    data: withPage(held.data, data, page, keyOf),
    page,
    maxPage,
  });
  return (
    page: number,
    ask: Ask<Item>,
    read: () => Held<Item>,
    keep: (held: Held<Item>) => void,
  ): Thunk<Promise<void>> => {
    if (page > 1) {
      const beginning = beginnings;
      return goOn.orFail(
        () => ask(page),
        answer => {
          if (beginning === beginnings) keep(withNext(read(), page, answer));
        },
      );
    }
    if (page !== HELD) beginnings++;
    const question = ++latest;
    const bring = async () => {
      let fresh: Held<Item> = { data: [], page: 0, maxPage: 1 };
      const wanted = page === HELD ? read().page : 1;
      let isMore: boolean;
      do {
        const next = fresh.page + 1;
        fresh = withNext(fresh, next, await unseen(() => ask(next)));
        isMore = next < Math.min(wanted, fresh.maxPage);
      } while (isMore && question === latest);
      return isMore ? null : fresh;
    };
    return begin.orFail(bring, fresh => {
      // What is asked again by now brings the rest.
      if (fresh) keep(page === HELD ? renewed(read(), fresh, keyOf) : fresh);
    });
  };
}

type ItemOf<List> = List extends readonly (infer Item)[] ? Item : never;

/**
 * Loads a list of the store page by page. `record` holds the `list` and how far it has come, and `update` changes one of
 * its fields. Where the list may show something else by the time a page comes, such as what other words have found,
 * `isWanted` tells: neither the page nor a failure counts then.
 */
export function pagesOf<Record extends typeof paging, List extends keyof Record>(
  record: (state: State) => Record,
  list: List,
  update: (change: FieldChange<Record>) => UnknownAction,
  keyOf?: (item: ItemOf<Record[List]>) => unknown,
) {
  type Item = ItemOf<Record[List]>;
  const bring = pager<Item>(keyOf);
  return (page: number, ask: Ask<Item>, isWanted: (state: State) => boolean = () => true): Thunk<Promise<boolean>> =>
    load(async (dispatch, getState) => {
      const read = () => {
        const held = record(getState());
        return { data: held[list] as Item[], page: held.page, maxPage: held.maxPage };
      };
      const set = (prop: keyof Record, value: unknown) => dispatch(update({ prop, value } as FieldChange<Record>));
      const keep = ({ data, page, maxPage }: Held<Item>) => {
        if (!isWanted(getState())) return;
        set(list, data);
        set('page', page);
        set('maxPage', maxPage);
      };
      await dispatch(bring(page, ask, read, keep)).catch((failure: unknown) => {
        if (isWanted(getState())) throw failure;
      });
    });
}
