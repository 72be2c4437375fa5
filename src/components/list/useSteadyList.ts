import { useState } from 'react';
import { withPage } from '@/utils/lists';

/**
 * A list of which a scene shows items by their places. When it is loaded again, others may stand there, or none: here all
 * stay where they are, and new ones follow. `drop` takes out what was deleted.
 */
export function useSteadyList<Item>(latest: Item[], keyOf: (item: Item) => unknown) {
  const [held, setHeld] = useState(latest);
  const renewed = held.map(item => latest.find(each => keyOf(each) === keyOf(item)) ?? item);
  const list = withPage(renewed, latest, 2, keyOf);
  if (list.length > held.length) setHeld(list);
  const drop = (gone: Item) => setHeld(all => all.filter(item => keyOf(item) !== keyOf(gone)));
  return { list, drop };
}
