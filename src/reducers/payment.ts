import type { Payment } from '@/api/payment';
import { slice } from './slice';

const initialState = {
  paymentHistoryList: [] as Payment[],
  isPaymentHistoryLoading: false,
  /** By it the gateway lets a card be entered. */
  braintreeToken: '',
};

export const payment = slice(initialState, ({ replace, set }) => ({
  updatePaymentHistoryList: replace('paymentHistoryList'),
  updatePaymentHistoryLoading: replace('isPaymentHistoryLoading'),
  updatePaymentStates: set(),
}));
