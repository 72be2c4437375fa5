import {
  topUpDefaults,
  withdrawalDefaults,
  type FundTxn,
  type FundTxnDetails,
  type PaymentMethodDetail,
  type PaymentMethodTypeId,
  type Withdrawal,
  type WithdrawalParams,
} from '@/api/fund';
import type { PaymentMethodField } from '@/utils/money/paymentMethod';
import { paging } from './paging';
import { slice } from './slice';

const noTxn = {
  id: null,
  user_id: null,
  txn_amount: 0,
  txn_type_id: 0,
  txn_type_name: '',
  txn_status_id: 1,
  fund_balance: 0,
  currency_code: '',
  txn_date: null,
};

const initialState = {
  /** Amounts for a top-up, as the server sends them. */
  fundPrices: [] as unknown[],
  fundSummary: {
    id: '' as number | string,
    balance: 0,
    currencyCode: '',
    isBalanceLoading: false,
    recentTxnHistoryList: [] as FundTxn[],
    /** The server has more transactions than the recent ones. */
    moreTxnHistory: false,
    topUpParams: topUpDefaults,
  },
  /** `page` is the last one that the list holds. */
  fundTxnHistory: { txnHistoryList: [] as FundTxn[], ...paging },
  fundWithdrawParam: withdrawalDefaults as WithdrawalParams,
  paymentMethods: { isLoading: false, paymentMethodList: [] as PaymentMethodDetail[] },
  withdrawals: { withdrawalList: [] as Withdrawal[] },
  newPaymentMethod: {
    paymentMethodTypeId: null as PaymentMethodTypeId | null,
    name: '',
    alipayUsername: '',
    paypalEmail: '',
    bankId: '',
    bankAccNo: '',
    bsb: '',
    bankCountryId: null as string | null,
    bankName: '',
    bankIban: '',
    bankSwift: '',
    bankAddress: '',
    error: {} as Partial<Record<PaymentMethodField, string>>,
  },
  /** `detailRows` are a list, or the record of a gift. */
  fundTxnDetails: { fundTxn: noTxn, detailRows: null } as FundTxnDetails | { fundTxn: typeof noTxn; detailRows: null },
};

export const fund = slice(initialState, ({ set, setIn, errorIn, reset }) => ({
  updateFundState: set(),
  updateFundSummaryState: setIn('fundSummary'),
  updateFundTxnHistoryState: setIn('fundTxnHistory'),
  updateFundPaymentMethodState: setIn('paymentMethods'),
  updateNewPaymentMethodState: setIn('newPaymentMethod'),
  updateNewPaymentMethodError: errorIn('newPaymentMethod'),
  resetNewPaymentMethodState: reset('newPaymentMethod'),
  updateWithdrawalListState: setIn('withdrawals'),
  resetFundTxnDetailState: reset('fundTxnDetails'),
}));
