import type { AlipayOrder, WalletApp, WeChatOrder } from '@/api/payment';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Thunk } from '@/store';
import { orNull, wait } from '@/actions/request';
import { endWith, InDoubt, result, task, type Task } from '@/actions/results';
import { neverTwice, type Deed } from '@/actions/tries';
import { chooseCard, payOrder, payOrderAtWeChat } from './payment';

/** What was bought; its id is known if the server tells it. */
type Item = { id: number; isUsed?: boolean };
type Bought = Partial<Item>;

/** Something that the exam board sells. */
export type Purchase = Deed<Item> & {
  success: string;
  failure: string;
  /** For a payment that the server doesn't know of yet. */
  pending: string;
  gatewayFailure: string;
  payByCard: (nonce: string) => Promise<Bought>;
  orderAtAlipay: () => Promise<AlipayOrder>;
  orderAtWeChat?: () => Promise<WeChatOrder>;
  findOrder: (order: {
    outTradeNo: string;
    payMethod: WalletApp;
  }) => Promise<{ paymentProcessed: boolean; examId?: number; pieceEvaluationId?: number }>;
  keep?: (bought: Bought) => Thunk;
};

const buy =
  (purchase: Purchase, pay: () => Promise<Bought>, advice: string = messages.paymentNotConfirmed): Task =>
  async dispatch => {
    const { title, success, failure, keep } = purchase;
    const bought = await dispatch(neverTwice({ ...purchase, advice }, pay)).catch(endWith(labels.error, failure));
    if (keep) dispatch(keep(bought));
    return result('success', title, success);
  };

/** What costs nothing is asked for by `send` alone. */
export const buyForFree = (purchase: Purchase, send: () => Promise<Bought>) =>
  task(dispatch => dispatch(buy(purchase, () => dispatch(wait(send())), messages.mayBeDone)));

/** Pays by card or PayPal. */
export const buyByCard = (purchase: Purchase) =>
  task(async dispatch => {
    const nonce = await dispatch(chooseCard(purchase.gatewayFailure));
    return nonce ? dispatch(buy(purchase, () => dispatch(wait(purchase.payByCard(nonce))))) : null;
  });

/**
 * Lets a payment app pay an order; `pay` gives its number, if that is known, and whether the app says that it was paid.
 * The server may hear of the payment later than the person.
 */
const buyByApp = (
  purchase: Purchase,
  payMethod: WalletApp,
  pay: () => Promise<{ outTradeNo: string; isPaid: boolean }>,
): Task => {
  const { title, pending, findOrder } = purchase;
  return dispatch => {
    const payAndConfirm = async () => {
      const { outTradeNo, isPaid } = await pay();
      const answer = outTradeNo ? await dispatch(wait(findOrder({ outTradeNo, payMethod }))).catch(orNull) : null;
      if (!answer?.paymentProcessed)
        throw new InDoubt(result('alert', title, isPaid ? pending : messages.paymentNotConfirmed));
      return { id: answer.examId ?? answer.pieceEvaluationId };
    };
    return dispatch(buy(purchase, payAndConfirm));
  };
};

export const buyByAlipay = (purchase: Purchase) =>
  task(async dispatch => {
    const { orderAtAlipay, failure, gatewayFailure } = purchase;
    const order = await dispatch(wait(orderAtAlipay())).catch(endWith(labels.error, failure));
    const pay = async () => {
      const outTradeNo = await dispatch(payOrder(order)).catch(endWith(labels.paymentGatewayError, gatewayFailure));
      return { outTradeNo, isPaid: !!outTradeNo };
    };
    return dispatch(buyByApp(purchase, 'APCN', pay));
  });

export const buyByWeChat = (purchase: Purchase) =>
  task(async dispatch => {
    const { orderAtWeChat, failure, gatewayFailure } = purchase;
    if (!orderAtWeChat) return null;
    const order = await dispatch(wait(orderAtWeChat())).catch(endWith(labels.error, failure));
    const { result: signed, outTradeNo, isSandbox } = order;
    if (!signed && !isSandbox) return result('error', labels.paymentGatewayError, gatewayFailure);
    const pay = async () => ({
      outTradeNo,
      isPaid:
        isSandbox ||
        !signed ||
        (await dispatch(payOrderAtWeChat(signed)).catch(endWith(labels.paymentGatewayError, gatewayFailure))),
    });
    return dispatch(buyByApp(purchase, 'WXCN', pay));
  });

/** The ways to pay in a currency, as the scene that asks for one of them takes them. */
export function waysToPay(purchase: Purchase, currencyCode: string) {
  const ways = { AP: buyByAlipay, WX: buyByWeChat, BT: buyByCard };
  const offered: Record<string, (keyof typeof ways)[] | undefined> = {
    CNY: purchase.orderAtWeChat ? ['AP', 'WX', 'BT'] : ['AP', 'BT'],
    AUD: ['BT'],
    USD: ['BT'],
  };
  const paymentMethodChoices = offered[currencyCode] ?? [];
  const paymentCallbacks: Partial<Record<keyof typeof ways, Task>> = Object.fromEntries(
    paymentMethodChoices.map(way => [way, ways[way](purchase)]),
  );
  return { currencyCode, paymentMethodChoices, paymentCallbacks };
}

/** What is to be paid, and how it can be. */
export type Due = { amount: number } & ReturnType<typeof waysToPay>;
