import * as api from '@/api/fund';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { refreshWallet } from './fund';
import { chooseCard, payOrder, payOrderAtWeChat } from './payment';
import { orNull, wait } from '@/actions/request';
import { endWith, InDoubt, result, task, type Task } from '@/actions/results';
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
const inDoubt = (text: string) => new InDoubt(result('alert', labels.studyCredit, text));

/** However a top-up ends, the wallet then shows what the server has. */
const topUp =
  (steps: Task): Task =>
  async dispatch => {
    const end = await dispatch(task(steps));
    void dispatch(refreshWallet());
    return end;
  };

/** The wallet's latest transactions tell the top-ups of this amount. */
const deposit = ({ amount }: TopUp): Deed => ({
  title: labels.studyCredit,
  kind: 'transaction',
  which: amount,
  list: async () =>
    (await api.getFundTxnListByPage({ page: 1 })).fundTxns.data.filter(
      ({ txn_amount, refunded_booking_slots }) => Number(txn_amount) === amount && !refunded_booking_slots?.length,
    ),
  advice: messages.notConfirmed,
});

export const payFundDepositByBraintree = (payment: CardTopUp) =>
  topUp(async dispatch => {
    const paymentMethodNonce = await dispatch(
      chooseCard(messages.unableToTopUpFund, messages.initiatePaymentGatewayFail),
    );
    if (!paymentMethodNonce) return null;
    const pay = () => dispatch(wait(api.topUpFundByBraintreeV2({ ...payment, paymentMethodNonce })));
    await dispatch(neverTwice(deposit(payment), pay)).catch(endWith(labels.studyCredit, messages.topUpFundFail));
    return arrived(payment);
  });

export const payFundDepositByAlipayCN = (payment: YuanTopUp) =>
  topUp(async (dispatch, getState) => {
    const fail = endWith(labels.studyCredit, messages.topUpFundFail);
    const order = await dispatch(
      wait(api.getAlipayCNOrderInfoV2({ ...payment, wid: getState().fund.fundSummary.id })),
    ).catch(fail);
    const pay = async () => {
      const outTradeNo = await dispatch(payOrder(order)).catch(
        endWith(labels.paymentGatewayError, messages.unableToTopUpFund),
      );
      if (!outTradeNo) throw inDoubt(messages.notConfirmed);
      const answer = await dispatch(wait(api.checkAlipayCNPayment({ outTradeNo }))).catch(orNull);
      if (!answer?.isPaymentExist) throw inDoubt(messages.topUpPaymentProcessing);
    };
    await dispatch(neverTwice(deposit(payment), pay)).catch(fail);
    return arrived(payment);
  });

export const payFundDepositByWechatCN = (payment: YuanTopUp) =>
  topUp(async (dispatch, getState) => {
    const fail = endWith(labels.studyCredit, messages.topUpFundFail);
    const { signed, isSandbox } = await dispatch(
      wait(api.getWechatPayCNPrepayInfoV2({ ...payment, wid: getState().fund.fundSummary.id })),
    ).catch(fail);
    if (isSandbox) return result('success', 'SANDBOX ENV', 'Top up done');
    if (!signed) return result('error', labels.paymentGatewayError, messages.unableToTopUpFund);
    const pay = async () => {
      const isPaid = await dispatch(payOrderAtWeChat(signed)).catch(
        endWith(labels.paymentGatewayError, messages.unableToTopUpFund),
      );
      // These orders have no number to ask for.
      throw inDoubt(isPaid ? messages.topUpPaymentProcessing : messages.notConfirmed);
    };
    await dispatch(neverTwice(deposit(payment), pay)).catch(fail);
    return arrived(payment);
  });
