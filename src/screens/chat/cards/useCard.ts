import { useEffect, useEffectEvent } from 'react';
import { recordOf } from '@/actions/lesson/cards';
import type { OfferStatus } from './OfferBadge';
import type { Cards } from '@/reducers/lesson';
import { useAppDispatch, useAppSelector, type State, type Thunk } from '@/store';
import { useNow } from '@/utils/useNow';

/** In seconds. */
const RENEWAL = 20;

type Kind<Item> = {
  cards: (state: State) => Cards<Item>;
  load: (id: number, maxAge?: number) => Thunk<Promise<void>>;
  statusOf: (item: Item, now: Date) => OfferStatus | undefined;
};

/** What a card shows. While it is in sight and the other person may still change it, it is loaded again and again. */
export function useCard<Item>(id: number, { cards, load, statusOf }: Kind<Item>) {
  const dispatch = useAppDispatch();
  const card = useAppSelector(state => cards(state)[id]);
  const now = useNow(RENEWAL);
  const item = recordOf(card);
  const status = item && statusOf(item, now);

  const renew = useEffectEvent(() => {
    if (card === undefined || status === 'pendingBooking' || status === 'awaitingApproval')
      void dispatch(load(id, RENEWAL * 500));
  });
  useEffect(() => renew(), [id, now]);
  return { card, item, status, load: () => dispatch(load(id)) };
}
