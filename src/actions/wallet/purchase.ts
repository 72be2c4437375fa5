import { getPaymentHistories, type AlipayOrder, type Payment, type WalletApp, type WeChatOrder } from '@/api/payment';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { OpenPurchase } from '@/reducers/payment';
import type { Thunk } from '@/store';
import { payWithWeChat } from '@/utils/platform/wechat';
import { orNull, ours, wait } from '@/actions/request';
import { endWith, once, result, task, type Task } from '@/actions/results';
import { beginPurchase, endPurchase, getOpenPurchase } from './openPurchases';
import { chooseCard, payOrder } from './payment';

/** Something that the exam board sells. `Bought` is what the server tells of it once it is paid. */
export type Purchase<Bought> = {
  /** Tells one purchase from another, so that the same isn't paid twice. */
  key: string;
  title: string;
  success: string;
  failure: string;
  /** For a payment that the server doesn't know of yet. */
  pending: string;
  gatewayFailure: string;
  payByCard: (nonce: string) => Promise<Bought>;
  /** Gives what was bought if a payment is for this; `earlier` are those that were there before. */
  readPayment: (payment: Payment, earlier: Payment[]) => Bought | null;
  orderAtAlipay: () => Promise<AlipayOrder>;
  orderAtWeChat?: () => Promise<WeChatOrder>;
  findOrder: (order: { outTradeNo: string; payMethod: WalletApp }) => Promise<{ paymentProcessed: boolean } & Bought>;
  keep?: (bought: Bought) => Thunk;
};

const getPayments = async () => (await getPaymentHistories()).paymentHistory;

const arrived =
  <Bought>({ key, title, success, keep }: Purchase<Bought>, bought: Bought): Task =>
  async dispatch => {
    await dispatch(endPurchase(key));
    if (keep) dispatch(keep(bought));
    return result('success', title, success);
  };

function findPaid<Bought>({ readPayment }: Purchase<Bought>, payments: Payment[], { known, until }: OpenPurchase) {
  const earlier = payments.filter(({ id }) => known.includes(id));
  const since = payments.filter(({ id }) => !known.includes(id) && (until?.includes(id) ?? true));
  return since.map(each => readPayment(each, earlier)).find(Boolean) ?? null;
}

/** Pays, unless an earlier try of which nobody knew was paid after all. `pay` gets the ids of the payments so far. */
const buy = <Bought>(purchase: Purchase<Bought>, pay: (known: number[]) => Task) =>
  task(async dispatch => {
    const { key, title } = purchase;
    const earlierTry = await dispatch(getOpenPurchase(key));
    const payments = await dispatch(wait(getPayments())).catch(
      earlierTry ? endWith(title, messages.notConfirmed) : endWith(labels.error, messages.getLatestPaymentInfoFail),
    );
    const bought = earlierTry && findPaid(purchase, payments, earlierTry);
    if (bought) return dispatch(arrived(purchase, bought));
    const known = payments.map(({ id }) => id);
    await dispatch(beginPurchase({ key, known }));
    return dispatch(pay(known));
  });

/** Pays by card or PayPal. Where the answer is lost, the payments tell whether it was charged. */
export const buyByCard = <Bought>(purchase: Purchase<Bought>) =>
  buy(purchase, known => async dispatch => {
    const { title, failure, gatewayFailure, payByCard } = purchase;
    const nonce = await dispatch(chooseCard(gatewayFailure));
    if (!nonce) return null;
    const lookUp = async () => findPaid(purchase, await getPayments(), { known });
    const bought = await dispatch(
      once(payByCard(nonce), title, { lookUp, advice: messages.notConfirmed, canRepeat: true }),
    ).catch(endWith(labels.error, failure));
    return dispatch(arrived(purchase, bought));
  });

const confirmOrder =
  <Bought>(purchase: Purchase<Bought>, outTradeNo: string, payMethod: WalletApp): Task =>
  async dispatch => {
    const answer = await dispatch(wait(purchase.findOrder({ outTradeNo, payMethod }))).catch(orNull);
    return answer?.paymentProcessed
      ? dispatch(arrived(purchase, answer))
      : result('alert', purchase.title, purchase.pending);
  };

export const buyByAlipay = <Bought>(purchase: Purchase<Bought>) =>
  buy(purchase, () => async dispatch => {
    const order = await dispatch(wait(purchase.orderAtAlipay())).catch(endWith(labels.error, purchase.failure));
    const outTradeNo = await dispatch(payOrder(order)).catch(
      endWith(labels.paymentGatewayError, purchase.gatewayFailure),
    );
    return outTradeNo === null ? null : dispatch(confirmOrder(purchase, outTradeNo, 'APCN'));
  });

export const buyByWeChat = <Bought>(purchase: Purchase<Bought>) =>
  buy(purchase, () => async dispatch => {
    const { orderAtWeChat, failure, gatewayFailure } = purchase;
    if (!orderAtWeChat) return null;
    const order = await dispatch(wait(orderAtWeChat())).catch(endWith(labels.error, failure));
    const { result: signed, outTradeNo, isSandbox } = order;
    if (!signed && !isSandbox) return result('error', labels.paymentGatewayError, gatewayFailure);
    if (!isSandbox)
      await dispatch(ours(payWithWeChat(signed))).catch(endWith(labels.paymentGatewayError, gatewayFailure));
    return dispatch(confirmOrder(purchase, outTradeNo, 'WXCN'));
  });

/** The ways to pay in a currency, as the scene that asks for one of them takes them. */
export function waysToPay<Bought>(purchase: Purchase<Bought>, currencyCode: string) {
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
