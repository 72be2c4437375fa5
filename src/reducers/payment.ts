import type { Payment } from '@/api/payment';
import { slice } from './slice';

const initialState = {
  paymentHistoryList: [] as Payment[],
  isPaymentHistoryLoading: false,
  /** Purchases of which nobody knows whether they were paid, with the ids of the payments that were there before. */
  purchasesInDoubt: {} as Record<string, number[] | undefined>,
};

export const payment = slice(initialState, ({ on, replace }) => ({
  updatePaymentHistoryList: replace('paymentHistoryList'),
  updatePaymentHistoryLoading: replace('isPaymentHistoryLoading'),
  notePurchaseInDoubt: on<{ key: string; known?: number[] }>((state, { key, known }) => {
    state.purchasesInDoubt[key] = known;
  }),
}));
