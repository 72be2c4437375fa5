import type { Amount, FundTxn, FundTxnDetails, PaymentMethodDetail, PaymentMethodTypeId, TopUpParams, Withdrawal, WithdrawalParams } from '@/api/fund';
import * as types from '@/constants/actionTypes';
import { paging } from './paging';
import { slice, type Modal } from './slice';

const noPaymentMethod = { id: '', payment_method_type_id: '', beneficiary_name: '', alipay_email: '', alipay_mobile: '', paypal_email: '', bank_name: '', bank_acc_no: '', bsb: '' } as const;
const noTxn = { id: null, user_id: null, txn_amount: 0, txn_type_id: 0, txn_type_name: '', txn_status_id: 1, fund_balance: 0, currency_code: '', txn_date: null };

const initialState = {
  fundPrices: [] as unknown[],
  fundSummary: {
    id: '' as number | string,
    balance: 0 as Amount,
    currencyCode: '',
    isBalanceLoading: false,
    recentTxnHistoryList: [] as FundTxn[],
    /** The server has more transactions than the recent ones. */
    moreTxnHistory: false,
    isTxnHistoryLoading: false,
    topUpParams: { minTopUpAmt: 10, maxTopUpAmt: 5000, defaultTopUpAmt: 500, walletBalanceCap: 10000, paypalSurchargeRate: 0, defaultSurchargeRate: 0 } as TopUpParams,
  },
  fundModal: { mode: 'success', title: '', content: '', visible: false } as Modal,
  fundTxnHistory: { txnHistoryList: [] as FundTxn[], ...paging },
  fundWithdrawParam: {
    minWithdrawAmt: 100,
    maxWithdrawAmt: 5000,
    maxPaymentMethod: 5,
    allowedPaymentMethodTypes: [],
    banks: [],
    withdrawalSurchargeRate: { alipay: 0, paypal: 0, bank_xfer: 0 },
  } as WithdrawalParams,
  fundWithdraw: {
    amount: 0 as Amount,
    /** The account's password, from its entry until the withdrawal is answered. */
    pw: '',
    paymentMethodDetailId: '' as number | string,
    serviceFee: 0,
    serviceFeePercentage: 0,
    paymentMethodDetail: noPaymentMethod as PaymentMethodDetail | typeof noPaymentMethod,
  },
  paymentMethods: { isLoading: false, paymentMethodList: [] as PaymentMethodDetail[] },
  withdrawals: { isLoading: false, withdrawalList: [] as Withdrawal[] },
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
    error: { name: '', alipayUsername: '', paypalEmail: '', bankAccNo: '', bsb: '', bankCountryId: '', bankIban: '', bankSwift: '' },
  },
  fundTxnDetails: { fundTxn: noTxn, detailRows: [] } as FundTxnDetails | { fundTxn: typeof noTxn; detailRows: [] },
};

export const fund = slice(initialState, ({ on, set, setIn, errorIn, reset, hide }) => ({
  updateFundState: set(types.UPDATE_FUND_STATE),
  updateFundSummaryState: setIn('fundSummary', types.UPDATE_FUND_SUMMARY_STATE),
  /** Says how a payment or a withdrawal ended. */
  showFundModal: on<Omit<Modal, 'visible'>>(types.SHOW_FUND_MODAL, (state, modal) => {
    state.fundModal = { ...modal, visible: true };
    state.fundWithdraw.pw = '';
  }),
  hideFundModal: hide('fundModal', types.HIDE_FUND_MODAL),
  updateFundTxnHistoryState: setIn('fundTxnHistory', types.UPDATE_FUND_TXN_HISTORY_STATE),
  updateFundPaymentMethodState: setIn('paymentMethods', types.UPDATE_FUND_PAYMENT_METHOD_STATE),
  updateFundWithdrawState: setIn('fundWithdraw', types.UPDATE_FUND_WITHDRAW_STATE),
  updateNewPaymentMethodState: setIn('newPaymentMethod', types.UPDATE_NEW_PAYMENT_METHOD_STATE),
  updateNewPaymentMethodError: errorIn('newPaymentMethod', types.UPDATE_NEW_PAYMENT_METHOD_ERROR),
  resetNewPaymentMethodState: reset(types.RESET_NEW_PAYMENT_METHOD_STATE, 'newPaymentMethod'),
  updateWithdrawalListState: setIn('withdrawals', types.UPDATE_WITHDRAWAL_LIST_STATE),
  resetFundTxnDetailState: reset(types.RESET_FUND_TXN_DETAIL_STATE, 'fundTxnDetails'),
}));
