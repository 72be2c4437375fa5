import type { Payment } from '@/api/payment';
import { slice } from './slice';

const initialState = {
  paymentHistoryList: [] as Payment[],
  isPaymentHistoryLoading: false,
  /** Opens the card payment. */
  braintreeToken: '',
};

export const payment = slice(initialState, ({ set, replace }) => ({
  updatePaymentHistoryList: replace('paymentHistoryList'),
  updatePaymentHistoryLoading: replace('isPaymentHistoryLoading'),
  updatePaymentStates: set(),
}));
