import type { Payment } from '@/api/payment';
import * as types from '@/constants/actionTypes';
import { slice, type Modal } from './slice';

const initialState = {
  paymentHistoryList: [] as Payment[],
  isPaymentHistoryLoading: false,
  /** Opens the card payment. */
  braintreeToken: '',
  paymentModal: { mode: 'success', title: '', content: '', visible: false } as Modal,
};

export const payment = slice(initialState, ({ set, replace, show, hide }) => ({
  updatePaymentHistoryList: replace('paymentHistoryList', types.UPDATE_PAYMENT_HISTORY_LIST),
  updatePaymentHistoryLoading: replace('isPaymentHistoryLoading', types.UPDATE_PAYMENT_HISTORY_LOADING),
  updatePaymentStates: set(types.UPDATE_PAYMENT_STATES),
  showPaymentModal: show('paymentModal', types.SHOW_PAYMENT_MODAL),
  hidePaymentModal: hide('paymentModal', types.HIDE_PAYMENT_MODAL),
}));
