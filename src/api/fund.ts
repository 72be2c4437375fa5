import { isEmail } from '@/utils/form/checks';
import { platform, returns, returnsWith } from './endpoint';
import type { Page } from './page';
import type { AlipayOrder, WeChatOrder } from './payment';

const { get, post } = platform;

/** The server takes amounts as numbers or as their texts. */
export type Amount = number | string;

export type Fund = { id: number; balance: number; currency_code: string };

/** Limits of one top-up in the wallet's currency, and fees as fractions of the amount. */
export type TopUpParams = {
  minTopUpAmt: number;
  maxTopUpAmt: number;
  defaultTopUpAmt: number;
  walletBalanceCap: number;
  paypalSurchargeRate: number;
  defaultSurchargeRate: number;
};

type TxnSlot = {
  start_date_time: string;
  end_date_time: string;
  booking: { teacherFirstName: string; teacherLastName: string; studentFirstName: string; studentLastName: string };
};

export type FundTxn = {
  id: number;
  user_id: number;
  /** Positive for money into the wallet. */
  txn_amount: number;
  /** 15 is a gift. */
  txn_type_id: number;
  txn_type_name: string;
  txn_status_id: number;
  fund_balance: number;
  currency_code: string;
  txn_date: string;
  booked_booking_slots?: TxnSlot[];
  refunded_booking_slots?: TxnSlot[];
  completed_booking_slots?: TxnSlot[];
  meet_bookings?: { hostFirstName: string; hostLastName: string; start_date_time: string; end_date_time: string }[];
};

/** A line of a transaction's details. Date-times stand between braces in `value`. */
export type FundTxnDetailRow = {
  key: string;
  value?: string;
  header?: boolean;
  imageUrl?: string | null;
  bookingSlotId?: number | null;
  meetId?: number | null;
  teachId?: number | null;
  learnId?: number | null;
};

/** What a gift transaction has in place of lines: the gift, and the other party as a student (`lid`) or teacher (`tid`). */
export type GiftTxnDetails = {
  giftImgUrl: string;
  giftName: string;
  avatarUrl: string | null;
  FirstName: string;
  LastName: string;
  lid?: number | null;
  tid?: number | null;
  bookingSlotId?: number | null;
};

export type FundTxnDetails = { fundTxn: FundTxn; detailRows: FundTxnDetailRow[] | GiftTxnDetails };

/** 1 Alipay, 2 PayPal, 3 bank transfer. */
export type PaymentMethodTypeId = 1 | 2 | 3;

/** An account that receives withdrawals. */
export type PaymentMethodDetail = {
  id: number;
  payment_method_type_id: PaymentMethodTypeId;
  beneficiary_name: string;
  alipay_email?: string | null;
  alipay_mobile?: string | null;
  paypal_email?: string | null;
  bank_name?: string | null;
  bank_acc_no?: string | null;
  bsb?: string | null;
  bank_iban?: string | null;
  bank_swift?: string | null;
  bank_country?: string | null;
};

export type Withdrawal = PaymentMethodDetail & {
  created_at: string;
  withdrawal_date: string | null;
  status_name: string;
  amount: number;
  currency_code: string;
};

export type WithdrawalParams = {
  minWithdrawAmt: number;
  maxWithdrawAmt: number;
  maxPaymentMethod: number;
  /** Empty: all of them. */
  allowedPaymentMethodTypes: PaymentMethodTypeId[];
  banks: unknown[];
  /** Fees as fractions of the amount. */
  withdrawalSurchargeRate: { alipay: number; paypal: number; bank_xfer: number };
  serviceFeePercentage?: number;
};

/** What holds until the server says otherwise. */
export const topUpDefaults: TopUpParams = {
  minTopUpAmt: 10,
  maxTopUpAmt: 5000,
  defaultTopUpAmt: 500,
  walletBalanceCap: 10000,
  paypalSurchargeRate: 0,
  defaultSurchargeRate: 0,
};
export const withdrawalDefaults = {
  minWithdrawAmt: 100,
  maxWithdrawAmt: 5000,
  maxPaymentMethod: 5,
  allowedPaymentMethodTypes: [],
  banks: [],
  withdrawalSurchargeRate: { alipay: 0, paypal: 0, bank_xfer: 0 },
} satisfies WithdrawalParams;

export const getFundPrices = get('fund-prices', returns<{ fundPrices: unknown[] }>);
export const getFundBalanceDetails = get(
  'fund',
  returnsWith<{ fund: Fund; topUpParams?: TopUpParams | null }>({ fund: { balance: 0 }, topUpParams: topUpDefaults }),
);
export const getLumarisExchangeRate = get('forex/rate?from={fromCurrency}&to={toCurrency}', returns<{ rate: number }>);

type CardTopUp = { currencyCode: string; amount: Amount; paymentMethodNonce: string };

export const topUpFundByBraintree = post(
  'fund/topup',
  ({ currencyCode, amount, paymentMethodNonce }: CardTopUp) => ({ currencyCode, amount, nonce: paymentMethodNonce }),
  returns<unknown>,
);
export const topUpFundByBraintreeV2 = post(
  'v2/fund/topup',
  ({
    currencyCode,
    amount,
    surchargeAmount,
    totalAmount,
    paymentMethodNonce,
  }: CardTopUp & { surchargeAmount: Amount; totalAmount: Amount }) => ({
    currencyCode,
    amount,
    surchargeAmount,
    totalAmount,
    nonce: paymentMethodNonce,
  }),
  returns<unknown>,
);

/** A top-up in the wallet's currency (`wid` is the wallet), paid in Chinese yuan. */
type Order = { wid: number | string; amount: Amount; currencyCode: string; cnyAmount: Amount };
type OrderWithFee = Order & { totalCnyAmount: Amount; surchargeAmount: Amount };

const order = ({ wid, amount, currencyCode, cnyAmount }: Order) => ({
  wid,
  amount,
  txnType: 'TPUP',
  currency: currencyCode,
  cnyAmt: cnyAmount,
});
const orderWithFee = ({ totalCnyAmount, surchargeAmount, ...rest }: OrderWithFee) => ({
  ...order(rest),
  totalCnyAmt: totalCnyAmount,
  surchargeAmount,
});

/** `signed` is what the WeChat app takes. */
type WeChatTopUp = { signed: WeChatOrder['result']; isSandbox: boolean };

export const getAlipayCNOrderInfo = post('payment/alipay-cn/orderinfo', order, returns<AlipayOrder>);
export const getAlipayCNOrderInfoV2 = post('v2/payment/alipay-cn/orderinfo', orderWithFee, returns<AlipayOrder>);
export const getWechatPayCNPrepayInfo = post('payment/wechat-cn/prepayinfo', order, returns<WeChatTopUp>);
export const getWechatPayCNPrepayInfoV2 = post('v2/payment/wechat-cn/prepayinfo', orderWithFee, returns<WeChatTopUp>);
export const checkAlipayCNPayment = get(
  'payment/alipay-cn/paid?outTradeNo={outTradeNo}',
  returns<{ isPaymentExist: boolean }>,
);

export const getRecentFundTxnList = get('fund-txns/recent', returns<{ fundTxns: FundTxn[]; more: boolean }>);
export const getFundTxnListByPage = get('fund-txns?page={page?}', returns<{ fundTxns: Page<FundTxn> }>);
export const getFundTxnDetail = get('fund-txn/{fundTxnId}', returns<FundTxnDetails>);

export const getWithdrawFundParams = get('fund-withdraw/params', returnsWith<WithdrawalParams>(withdrawalDefaults));
export const getWithdrawFundParamsV2 = get(
  'v2/fund-withdraw/params',
  returnsWith<{ withdrawalParams: WithdrawalParams }>({ withdrawalParams: withdrawalDefaults }),
);
export const getWithdrawals = get('withdrawals', returns<{ withdrawals: Withdrawal[] }>);

/** `pw` is the account's password. */
type NewWithdrawal = { pw: string; amount: Amount; paymentMethodDetailId: number | string };
type TaxDetails = { abn?: string | null; gst?: boolean | null };

const withdrawal = ({ pw, amount, paymentMethodDetailId }: NewWithdrawal) => ({
  p: pw,
  amount,
  pmdid: paymentMethodDetailId,
});

export const makeNewWithdrawal = post(
  'withdrawal',
  ({ abn, gst, ...rest }: NewWithdrawal & TaxDetails) => ({ ...withdrawal(rest), abn, gst }),
  returns<unknown>,
);
export const makeNewWithdrawalV2 = post(
  'v2/withdrawal',
  ({ abn, gst, serviceFee, ...rest }: NewWithdrawal & TaxDetails & { serviceFee: Amount }) => ({
    ...withdrawal(rest),
    abn,
    gst,
    serviceFee,
  }),
  returns<unknown>,
);
export const makeStudentNewWithdrawal = post('student/withdrawal', withdrawal, returns<unknown>);

type NewPaymentMethod = {
  paymentMethodTypeId: PaymentMethodTypeId | null;
  name: string;
  /** An e-mail address or a phone number. */
  alipayUsername: string;
  paypalEmail: string;
  bankId: string;
  bankAccNo: string;
  bsb: string;
};
type NewBankDetails = {
  bankCountryId: string | null;
  bankName: string;
  bankIban: string;
  bankSwift: string;
  bankAddress: string;
};

const paymentMethod = ({
  paymentMethodTypeId,
  name,
  alipayUsername,
  paypalEmail,
  bankId,
  bankAccNo,
  bsb,
}: NewPaymentMethod) => ({
  pmtid: paymentMethodTypeId,
  name,
  ...(isEmail(alipayUsername) ? { aemail: alipayUsername } : { amobile: alipayUsername }),
  pemail: paypalEmail,
  bid: bankId,
  ban: bankAccNo,
  bsb,
});

export const getPaymentMethodDetails = get(
  'payment-method-details',
  returns<{ paymentMethodDetails: PaymentMethodDetail[] }>,
);
export const createNewPaymentMethodDetail = post('payment-method-detail', paymentMethod, returns<unknown>);
export const createNewPaymentMethodDetailV2 = post(
  'v2/payment-method-detail',
  ({ bankCountryId, bankName, bankIban, bankSwift, bankAddress, ...rest }: NewPaymentMethod & NewBankDetails) => ({
    ...paymentMethod(rest),
    bankCountryId,
    bankName,
    bankIban,
    bankSwift,
    bankAddress,
  }),
  returns<unknown>,
);
export const deletePaymentMethodDetail = post(
  'payment-method-detail/{paymentMethodDetailId}/delete',
  null,
  returns<unknown>,
);
