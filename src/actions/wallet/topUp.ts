import * as api from '@/api/fund';
import type { AlipayOrder } from '@/api/payment';
import { GIFT_TXN } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import type { Thunk } from '@/store';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import type { WeChatOrder } from '@/utils/platform/weChatOrder';
import { refreshWallet } from './fund';
import { chooseCard, payOrder, payOrderAtWeChat } from './payment';
import { orNull, wait } from '@/actions/request';
import { End, endWith, InDoubt, result, task, type Task } from '@/actions/results';
import { neverTwice, type Deed } from '@/actions/tries';

/** What reaches the wallet, in its own currency. */
type TopUp = { currencyCode: string; amount: number };
type CardTopUp = TopUp & { surchargeAmount: number; totalAmount: string };
/** Alipay and WeChat Pay take Chinese yuan. */
type YuanTopUp = TopUp & { cnyAmount: string; surchargeAmount: number; totalCnyAmount: string };

const arrived = ({ currencyCode, amount }: TopUp) =>
  result(
    'success',
    labels.studyCredit,
    fillIn(messages.topUpFundSuccess, currencyCode, getCurrencySignByCurrencyCode(currencyCode), amount),
  );
const inDoubt = (isPaid: boolean) =>
  new InDoubt(result('alert', labels.studyCredit, isPaid ? messages.topUpPaymentProcessing : messages.notConfirmed));

/** However a top-up ends, the wallet then shows what the server has. */
const topUp =
  (steps: Task): Task =>
  async dispatch => {
    const end = await dispatch(task(steps));
    void dispatch(refreshWallet());
    return end;
  };

/** Gifts, lessons and what is paid back for them bring money, too. */
const isEarned = ({ txn_type_id, refunded_booking_slots, completed_booking_slots, meet_bookings }: api.FundTxn) =>
  txn_type_id === GIFT_TXN ||
  [refunded_booking_slots, completed_booking_slots, meet_bookings].some(calls => calls?.length);

/** The wallet's latest transactions tell the top-ups of this amount. */
const deposit = ({ amount }: TopUp): Deed => ({
  title: labels.studyCredit,
  kind: 'transaction',
  which: amount,
  list: async () =>
    (await api.getFundTxnListByPage({ page: 1 })).fundTxns.data.filter(
      txn => txn.txn_amount === amount && !isEarned(txn),
    ),
  isPaid: true,
  advice: messages.notConfirmed,
});

export const payFundDepositByBraintree = (payment: CardTopUp) =>
  topUp(async dispatch => {
    const choose = () => dispatch(chooseCard(messages.unableToTopUpFund, messages.initiatePaymentGatewayFail));
    const pay = (paymentMethodNonce: string) =>
      dispatch(wait(api.topUpFundByBraintreeV2({ ...payment, paymentMethodNonce })));
    await dispatch(neverTwice(deposit(payment), pay, choose)).catch(
      endWith(labels.studyCredit, messages.topUpFundFail),
    );
    return arrived(payment);
  });

/** Asks once whether the wallet has what was paid with an order. */
const hasArrived =
  (outTradeNo: string): Thunk<Promise<boolean>> =>
  async dispatch =>
    Boolean((await dispatch(wait(api.checkAlipayCNPayment({ outTradeNo }))).catch(orNull))?.isPaymentExist);

/** Says what became of an order that was paid. No screen uses this name: the payment itself asks in the end. */
export const checkAlipayCNTransaction = ({ outTradeNo, ...payment }: TopUp & { outTradeNo: string }) =>
  task(async dispatch => ((await dispatch(hasArrived(outTradeNo))) ? arrived(payment) : inDoubt(true).result));

export const payFundDepositByAlipayCN = (payment: YuanTopUp) =>
  topUp(async (dispatch, getState) => {
    const fail = endWith(labels.studyCredit, messages.topUpFundFail);
    const placeOrder = () =>
      dispatch(wait(api.getAlipayCNOrderInfoV2({ ...payment, wid: getState().fund.fundSummary.id }))).catch(fail);
    const pay = async (order: AlipayOrder) => {
      const { outTradeNo, isPaid } = await dispatch(payOrder(order)).catch(
        endWith(labels.paymentGatewayError, messages.unableToTopUpFund),
      );
      if (!outTradeNo || !(await dispatch(hasArrived(outTradeNo)))) throw inDoubt(isPaid);
    };
    await dispatch(neverTwice(deposit(payment), pay, placeOrder)).catch(fail);
    return arrived(payment);
  });

export const payFundDepositByWechatCN = (payment: YuanTopUp) =>
  topUp(async (dispatch, getState) => {
    const fail = endWith(labels.studyCredit, messages.topUpFundFail);
    const placeOrder = async () => {
      const { signed, isSandbox } = await dispatch(
        wait(api.getWechatPayCNPrepayInfoV2({ ...payment, wid: getState().fund.fundSummary.id })),
      ).catch(fail);
      if (isSandbox) throw new End(result('success', 'SANDBOX ENV', 'Top up done'));
      if (!signed) throw new End(result('error', labels.paymentGatewayError, messages.unableToTopUpFund));
      return signed;
    };
    const pay = async (order: WeChatOrder) => {
      const isPaid = await dispatch(payOrderAtWeChat(order)).catch(
        endWith(labels.paymentGatewayError, messages.unableToTopUpFund),
      );
      // These orders have no number to ask for.
      throw inDoubt(isPaid);
    };
    await dispatch(neverTwice(deposit(payment), pay, placeOrder)).catch(fail);
    return arrived(payment);
  });
