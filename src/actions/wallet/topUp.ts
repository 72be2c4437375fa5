import * as api from '@/api/fund';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { payWithWeChat } from '@/utils/platform/wechat';
import { refreshWallet } from './fund';
import { chooseCard, payOrder } from './payment';
import { orNull, ours, wait } from '@/actions/request';
import { endWith, once, result, task, type Task } from '@/actions/results';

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
const underWay = () => result('alert', labels.studyCredit, messages.topUpPaymentProcessing);

/** However a top-up ends, the wallet then shows what the server has. */
const topUp =
  (steps: Task): Task =>
  async dispatch => {
    const end = await dispatch(task(steps));
    void dispatch(refreshWallet());
    return end;
  };

export const payFundDepositByBraintree = (payment: CardTopUp) =>
  topUp(async dispatch => {
    const paymentMethodNonce = await dispatch(
      chooseCard(messages.unableToTopUpFund, messages.initiatePaymentGatewayFail),
    );
    if (!paymentMethodNonce) return null;
    const pay = api.topUpFundByBraintreeV2({ ...payment, paymentMethodNonce });
    await dispatch(once(pay, labels.studyCredit, { advice: messages.notConfirmed })).catch(
      endWith(labels.studyCredit, messages.topUpFundFail),
    );
    return arrived(payment);
  });

export const payFundDepositByAlipayCN = (payment: YuanTopUp) =>
  topUp(async (dispatch, getState) => {
    const order = await dispatch(
      wait(api.getAlipayCNOrderInfoV2({ ...payment, wid: getState().fund.fundSummary.id })),
    ).catch(endWith(labels.studyCredit, messages.topUpFundFail));
    const outTradeNo = await dispatch(payOrder(order)).catch(
      endWith(labels.paymentGatewayError, messages.unableToTopUpFund),
    );
    if (outTradeNo === null) return null;
    const answer = outTradeNo && (await dispatch(wait(api.checkAlipayCNPayment({ outTradeNo }))).catch(orNull));
    return answer && answer.isPaymentExist ? arrived(payment) : underWay();
  });

const getBalance = async () => Number((await api.getFundBalanceDetails()).fund.balance);

export const payFundDepositByWechatCN = (payment: YuanTopUp) =>
  topUp(async (dispatch, getState) => {
    const order = api.getWechatPayCNPrepayInfoV2({ ...payment, wid: getState().fund.fundSummary.id });
    const [{ signed, isSandbox }, before] = await dispatch(wait(Promise.all([order, getBalance()]))).catch(
      endWith(labels.studyCredit, messages.topUpFundFail),
    );
    if (isSandbox) return result('success', 'SANDBOX ENV', 'Top up done');
    await dispatch(ours(payWithWeChat(signed))).catch(endWith(labels.paymentGatewayError, messages.unableToTopUpFund));
    // These orders have no number to ask for: the money has arrived once the balance has grown by it.
    const after = await dispatch(wait(getBalance())).catch(orNull);
    return after !== null && after - before > payment.amount - 0.01 ? arrived(payment) : underWay();
  });
