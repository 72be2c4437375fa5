import type { Payment } from '@/api/payment';
import { slice } from './slice';

/** A purchase that was begun and isn't known to be paid. */
export type OpenPurchase = {
  /** The ids of the payments that were there before. */
  known: number[];
  /** Those that were there when the next purchase began: what came later isn't for this one. */
  until?: number[];
};

const initialState = {
  paymentHistoryList: [] as Payment[],
  isPaymentHistoryLoading: false,
  openPurchases: {} as Record<string, OpenPurchase>,
};

export const payment = slice(initialState, ({ on, replace }) => ({
  updatePaymentHistoryList: replace('paymentHistoryList'),
  updatePaymentHistoryLoading: replace('isPaymentHistoryLoading'),
  beginPurchase: on<{ key: string; known: number[] }>(({ openPurchases }, { key, known }) => {
    for (const other of Object.values(openPurchases)) other.until ??= known;
    openPurchases[key] = { known };
  }),
  /** What the phone has noted of them; what is known here is newer. */
  recallPurchases: on<typeof initialState.openPurchases>((state, noted) => {
    state.openPurchases = { ...noted, ...state.openPurchases };
  }),
  endPurchase: on<string>(({ openPurchases }, key) => {
    delete openPurchases[key];
  }),
}));
