import type { Payment } from '@/api/payment';
import { slice } from './slice';

const initialState = {
  paymentHistoryList: [] as Payment[],
  isPaymentHistoryLoading: false,
};

export const payment = slice(initialState, ({ replace }) => ({
  updatePaymentHistoryList: replace('paymentHistoryList'),
  updatePaymentHistoryLoading: replace('isPaymentHistoryLoading'),
}));
