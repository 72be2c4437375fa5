import { payment } from '@/reducers/payment';
import type { State, Thunk } from '@/store';
import { readItem, saveItem } from '@/utils/platform/storage';
import { orNull } from '@/actions/request';

// The app may be ended in the middle of a payment, so what was begun is noted on the phone too.
const keyOf = ({ user }: State) => `openPurchases-${user.user.id}`;
/** Whoever buys the same later wants another one. */
const DAY = 24 * 60 * 60_000;

const keep = (): Thunk<Promise<unknown>> => (_, getState) =>
  saveItem(
    keyOf(getState()),
    JSON.stringify({ openPurchases: getState().payment.openPurchases, time: Date.now() }),
  ).catch(orNull);

/** Gives what is known of an earlier try, also of one before the app was started anew. */
export const getOpenPurchase =
  (key: string): Thunk<Promise<State['payment']['openPurchases'][string] | undefined>> =>
  async (dispatch, getState) => {
    const noted = await readItem(keyOf(getState())).catch(orNull);
    const { openPurchases, time } = noted ? JSON.parse(noted) : { openPurchases: {}, time: 0 };
    if (Date.now() - time < DAY) dispatch(payment.actions.recallPurchases(openPurchases));
    return getState().payment.openPurchases[key];
  };

export const beginPurchase =
  (purchase: { key: string; known: number[] }): Thunk<Promise<unknown>> =>
  dispatch => {
    dispatch(payment.actions.beginPurchase(purchase));
    return dispatch(keep());
  };

export const endPurchase =
  (key: string): Thunk<Promise<unknown>> =>
  dispatch => {
    dispatch(payment.actions.endPurchase(key));
    return dispatch(keep());
  };
