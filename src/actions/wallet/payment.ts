import {
  getBraintreeToken,
  getPaymentHistories,
  sendLumarisPaymentReceiptToEmail,
  sendPaymentReceiptToEmail,
  type AlipayOrder,
} from '@/api/payment';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { payment } from '@/reducers/payment';
import type { Thunk } from '@/store';
import { getOutTradeNoV2 } from '@/utils/money/money';
import { payWithAlipay } from '@/utils/platform/alipay';
import { askForCard } from '@/utils/platform/CardSheet';
import { payWithWeChat } from '@/utils/platform/wechat';
import type { WeChatOrder } from '@/utils/platform/weChatOrder';
import { loader, ours, request, wait } from '@/actions/request';
import { End, endWith, result, task } from '@/actions/results';

const { updatePaymentHistoryList, updatePaymentHistoryLoading } = payment.actions;

/** Lets the person choose a card or a PayPal account. Gives the nonce by which the server charges it. Giving up ends the task. */
export const chooseCard =
  (failure: string, noGateway = failure): Thunk<Promise<string>> =>
  async dispatch => {
    const { token } = await dispatch(wait(getBraintreeToken())).catch(endWith(labels.paymentGatewayError, noGateway));
    const nonce = await dispatch(ours(askForCard(token))).catch(endWith(labels.paymentGatewayError, failure));
    if (!nonce) throw new End(null);
    return nonce;
  };

/** Keeps a token for a card that is entered later. No screen uses this name: `chooseCard` asks for a fresh one. */
export const getBraintreeTokenAndSetupBraintree = () =>
  request(null, async dispatch => {
    const { token } = await getBraintreeToken();
    dispatch(payment.actions.updatePaymentStates({ prop: 'braintreeToken', value: token }));
  });

/** Answers of the Alipay app: 8000 and 6004 leave open whether the order was paid, which the server then tells. */
const PAID = 9000;
const IN_DOUBT = [8000, 6004];
const CANCELLED = 6001;

/**
 * Hands an order to the Alipay app. Gives its number, if the app answers with one, and whether the app says that it was
 * paid. Giving up there ends the task.
 */
export const payOrder =
  ({ result: orderString, isSandbox }: AlipayOrder): Thunk<Promise<{ outTradeNo: string; isPaid: boolean }>> =>
  async dispatch => {
    const answer = await dispatch(ours(payWithAlipay({ orderString, isSandbox })));
    const status = answer && parseInt(answer.resultStatus, 10);
    if (!answer || status === CANCELLED) throw new End(null);
    const isPaid = status === PAID;
    if (!isPaid && !(status && IN_DOUBT.includes(status))) throw new Error(`Alipay: ${answer.resultStatus}`);
    return { outTradeNo: getOutTradeNoV2(answer.result), isPaid };
  };

/** Hands an order to the WeChat app. Gives whether the app says that it was paid. Giving up there ends the task. */
export const payOrderAtWeChat =
  (order: WeChatOrder): Thunk<Promise<boolean>> =>
  async dispatch => {
    const outcome = await dispatch(ours(payWithWeChat(order)));
    if (outcome === 'cancelled') throw new End(null);
    return outcome === 'paid';
  };

const history = loader(updatePaymentHistoryLoading);
export const getPaymentHistoryList = () =>
  history(getPaymentHistories, ({ paymentHistory }, dispatch) => {
    dispatch(updatePaymentHistoryList(paymentHistory));
  });

type Paid = { paymentId: number; examId?: number | null; pieceEvaId?: number | null; eventEnrolmentId?: number | null };

/** Sends the receipt to the user's e-mail address. */
export const requestForPaymentReceiptToEmail = ({ paymentId, examId, pieceEvaId, eventEnrolmentId }: Paid) =>
  task(async (dispatch, getState) => {
    const send = eventEnrolmentId
      ? sendLumarisPaymentReceiptToEmail
      : examId || pieceEvaId
        ? sendPaymentReceiptToEmail
        : null;
    if (!send) return null;
    const email = getState().user.user.email;
    const failure = fillIn(messages.paymentReceiptSentEmailFail, email);
    const { success } = await dispatch(wait(send({ paymentId }))).catch(endWith(labels.requestReceipt, failure));
    return success
      ? result('success', labels.requestReceipt, fillIn(messages.paymentReceiptSentEmailSuccess, email))
      : result('error', labels.requestReceipt, failure);
  });
