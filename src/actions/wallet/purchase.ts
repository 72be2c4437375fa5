import type { AlipayOrder, WalletApp, WeChatOrder } from '@/api/payment';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { State, Thunk } from '@/store';
import { enrolOnce, type Enrolment } from '@/actions/enrolOnce';
import { orNull, wait } from '@/actions/request';
import { endWith, InDoubt, result, task, type Task } from '@/actions/results';
import { neverTwice, type Deed } from '@/actions/tries';
import { chooseCard, payOrder, payOrderAtWeChat } from './payment';

/** What was bought; its id is known if the server tells it. */
type Bought = Partial<Enrolment>;

type PaidOrder = { outTradeNo: string; payMethod: WalletApp };

/** Something that the exam board sells. */
export type Purchase = Deed<Enrolment> & {
  /** Whoever has the same already is asked before another one is paid. */
  isEnrolment?: boolean;
  success: string;
  failure: string;
  /** Stands over it in place of "Error". */
  failureTitle?: string;
  /** For a payment that the server doesn't know of yet. */
  pending: string;
  gatewayFailure: string;
  payByCard: (nonce: string) => Promise<Bought>;
  orderAtAlipay: () => Promise<AlipayOrder>;
  orderAtWeChat?: () => Promise<WeChatOrder>;
  findOrder: (order: PaidOrder) => Promise<{ paymentProcessed: boolean; examId?: number; pieceEvaluationId?: number }>;
  keep?: (bought: Bought) => Thunk;
};

/** What has to be paid takes a card or an order, which `prepare` brings. */
const buy =
  <Means = void>(purchase: Purchase, pay: (means: Means) => Promise<Bought>, prepare?: () => Promise<Means>): Task =>
  async dispatch => {
    const { title, success, failure, failureTitle = labels.error, keep } = purchase;
    const once = purchase.isEnrolment ? enrolOnce : neverTwice;
    const payment = prepare && { isPaid: true, advice: messages.paymentNotConfirmed };
    const bought = await dispatch(once({ ...purchase, ...payment }, pay, prepare)).catch(
      endWith(failureTitle, failure),
    );
    if (keep) dispatch(keep(bought));
    return result('success', title, success);
  };

/** What costs nothing is asked for by `send` alone. */
export const buyForFree = (purchase: Purchase, send: () => Promise<Bought>) =>
  task(dispatch => dispatch(buy(purchase, () => dispatch(wait(send())))));

/** Pays by card or PayPal. */
export const buyByCard = (purchase: Purchase) =>
  task(dispatch => {
    const pay = (nonce: string) => dispatch(wait(purchase.payByCard(nonce)));
    return dispatch(buy(purchase, pay, () => dispatch(chooseCard(purchase.gatewayFailure))));
  });

/** Asks once what was bought with an order; null where the server knows of no payment. */
const findBought =
  ({ findOrder }: Purchase, order: PaidOrder): Thunk<Promise<Bought | null>> =>
  async dispatch => {
    const answer = await dispatch(wait(findOrder(order))).catch(orNull);
    return answer?.paymentProcessed ? { id: answer.examId ?? answer.pieceEvaluationId } : null;
  };

/**
 * Lets a payment app pay an order; `pay` gives its number, if that is known, and whether the app says that it was paid.
 * The server may hear of the payment later than the person.
 */
const buyByApp = <Order>(
  purchase: Purchase,
  payMethod: WalletApp,
  placeOrder: () => Promise<Order>,
  pay: (order: Order) => Thunk<Promise<{ outTradeNo: string; isPaid: boolean }>>,
) =>
  task(dispatch => {
    const { title, pending, gatewayFailure } = purchase;
    const payAndConfirm = async (order: Order) => {
      const { outTradeNo, isPaid } = await dispatch(pay(order)).catch(
        endWith(labels.paymentGatewayError, gatewayFailure),
      );
      const bought = outTradeNo ? await dispatch(findBought(purchase, { outTradeNo, payMethod })) : null;
      if (!bought) throw new InDoubt(result('alert', title, isPaid ? pending : messages.paymentNotConfirmed));
      return bought;
    };
    return dispatch(buy(purchase, payAndConfirm, () => dispatch(wait(placeOrder()))));
  });

export const buyByAlipay = (purchase: Purchase) => buyByApp(purchase, 'APCN', purchase.orderAtAlipay, payOrder);

export const buyByWeChat = (purchase: Purchase) =>
  buyByApp(purchase, 'WXCN', purchase.orderAtWeChat!, ({ result: signed, outTradeNo, isSandbox }) => async dispatch => {
    if (isSandbox) return { outTradeNo, isPaid: true };
    if (!signed) throw new Error('WeChat Pay: no order');
    return { outTradeNo, isPaid: await dispatch(payOrderAtWeChat(signed)) };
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

/**
 * Each way to pay by itself, and `check`, which tells what became of an order that was paid. No screen uses their names:
 * `waysToPay` knows which ways there are, and each of them asks in the end.
 */
export function eachWay(purchaseOf: (state: State) => Purchase) {
  const by = (pay: (purchase: Purchase) => Task) => (): Task => (dispatch, getState) =>
    dispatch(pay(purchaseOf(getState())));
  return {
    byCard: by(buyByCard),
    byAlipay: by(buyByAlipay),
    byWeChat: by(buyByWeChat),
    check: ({ outTradeNo, payMethod = 'APCN' }: Pick<PaidOrder, 'outTradeNo'> & Partial<PaidOrder>) =>
      task(async (dispatch, getState) => {
        const purchase = purchaseOf(getState());
        const bought = await dispatch(findBought(purchase, { outTradeNo, payMethod }));
        if (!bought) return result('alert', purchase.title, purchase.pending);
        if (purchase.keep) dispatch(purchase.keep(bought));
        return result('success', purchase.title, purchase.success);
      }),
  };
}
