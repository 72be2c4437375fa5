import type { Payment } from '@/api/payment';
import * as types from '@/constants/actionTypes';
import { slice } from './slice';

const initialState = {
  paymentHistoryList: [] as Payment[],
  isPaymentHistoryLoading: false,
  /** Opens the card payment. */
  braintreeToken: '',
};

export const payment = slice(initialState, ({ set, replace }) => ({
  updatePaymentHistoryList: replace('paymentHistoryList', types.UPDATE_PAYMENT_HISTORY_LIST),
  updatePaymentHistoryLoading: replace('isPaymentHistoryLoading', types.UPDATE_PAYMENT_HISTORY_LOADING),
  updatePaymentStates: set(types.UPDATE_PAYMENT_STATES),
}));
