/** The option with this key, of the type that it has there. */
export const getSelectedOption = <Option extends { key: unknown }>(
  key: unknown,
  options: Option[] | null | undefined,
) => options?.find(option => option.key === key);

export const getSelectedRadioOption = <Option extends { value: unknown }>(
  value: unknown,
  options: Option[] | null | undefined,
) => options?.find(option => option.value === value);

/** The list with one of its items at another place. */
export function moveItem<Item>(list: readonly Item[], from: number, to: number) {
  const others = list.filter((_, place) => place !== from);
  return [...others.slice(0, to), list[from], ...others.slice(to)];
}

/** The numbers from `from` up to `to`, both included. */
export const fillArray = (from: number, to: number, step = 1) =>
  Array.from({ length: Math.max(0, Math.floor((to - from) / step) + 1) }, (_, place) => from + place * step);

/** What tells records apart, unless a list says otherwise. */
export const idOf = (item: unknown) => (item as { id?: unknown } | null)?.id;

/** The list with its next page; page 1 begins it anew. What moved from one page to the next meanwhile is there once. */
export function withPage<Item>(list: Item[], data: Item[], page: number, keyOf: (item: Item) => unknown = idOf) {
  if (page === 1) return data;
  const held = new Set(list.map(keyOf));
  return [...list, ...data.filter(item => !held.has(keyOf(item)))];
}

type Pages<Item> = { data: Item[]; page: number; maxPage: number };

/** What is held of a list, with its first pages loaded again. Rows that these no longer reach follow them, as before. */
export function renewed<Item>(held: Pages<Item>, fresh: Pages<Item>, keyOf: (item: Item) => unknown = idOf) {
  const last = fresh.data.at(-1);
  const end = last && fresh.page < fresh.maxPage ? held.data.findIndex(item => keyOf(item) === keyOf(last)) : -1;
  if (end < 0) return fresh;
  return {
    ...fresh,
    data: withPage(fresh.data, held.data.slice(end + 1), fresh.page + 1, keyOf),
    page: Math.max(fresh.page, held.page),
  };
}

/** The list in sections, in the order in which their keys first occur. */
export function toSections<Item>(list: readonly Item[] | null | undefined, keyOf: (item: Item) => string) {
  const sections = new Map<string, Item[]>();
  for (const item of list ?? []) {
    const key = keyOf(item);
    const section = sections.get(key);
    if (section) section.push(item);
    else sections.set(key, [item]);
  }
  return Array.from(sections, ([key, data]) => ({ key, data }));
}

// No screen needs what follows: the server gives the pages of lists, and `PagedList` makes their sections.

export const arraysEqual = (a: unknown[], b: unknown[]) =>
  a.length === b.length && a.every((item, place) => item === b[place]);

/** The list without the number if it was there, else with it; in ascending order. */
export function pushOrPop(list: number[], number: number) {
  const place = list.indexOf(number);
  const changed = place < 0 ? [...list, number] : list.filter((_, each) => each !== place);
  return changed.sort((a, b) => a - b);
}

/** One page of a list; the first is page 1. */
export const paginate = <Item>(list: Item[], pageSize: number, page: number) =>
  list.slice((page - 1) * pageSize, page * pageSize);

/** Orders records by one of their fields. */
export const arrayComparerForSort = <Item>(a: Item, b: Item, key: keyof Item) =>
  a[key] < b[key] ? -1 : a[key] > b[key] ? 1 : 0;

/** The place in an ascending list behind which the item belongs; -1 before the first. */
export function locationOf<Item>(
  item: Item,
  list: Item[],
  comparer: (a: Item, b: Item, key: keyof Item) => number,
  key: keyof Item,
  start = 0,
  end?: number,
): number {
  if (!list.length) return -1;
  const last = end || list.length;
  const middle = Math.floor((start + last) / 2);
  const order = comparer(item, list[middle], key);
  if (last - start <= 1) return order < 0 ? middle - 1 : middle;
  if (!order) return middle;
  return order < 0
    ? locationOf(item, list, comparer, key, start, middle)
    : locationOf(item, list, comparer, key, middle, last);
}

/** Puts the item into the ascending array, behind one with an equal key, and returns that same array. */
export function insertArrayAscending<Item>({
  item,
  array,
  keyForCompare,
}: {
  item: Item;
  array: Item[];
  keyForCompare: keyof Item;
}) {
  array.splice(locationOf(item, array, arrayComparerForSort, keyForCompare) + 1, 0, item);
  return array;
}

export const formatSectionListDataBySectionHeader = <Item>(list: Item[] | null | undefined, field: keyof Item) =>
  toSections(list, item => String(item[field]));

export const formatSectionListDataByInitialLetter = <Item>(list: Item[] | null | undefined, field: keyof Item) =>
  toSections(list, item => String(item[field] ?? '').charAt(0));

type Section<Item> = { title: string; data: Item[] };

/** A step of a fold that puts items with a `title` into sections. */
export function sectionReducer<Item extends { title: string }>(sections: Section<Item>[], item: Item) {
  const section = sections.find(({ title }) => title === item.title);
  if (section) section.data.push(item);
  else sections.push({ title: item.title, data: [item] });
  return sections;
}
