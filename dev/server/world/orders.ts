import { randomUUID } from 'node:crypto';
import type { AlipayOrder, WeChatOrder } from '@/api/payment';
import type { Person } from './people';
import type { World } from './world';

/** What the payment has brought about. */
export type Bought = { examId?: number; pieceEvaluationId?: number };

/** An order for Alipay or WeChat Pay. It settles when the wallet app reports that it was paid. */
export type Order = { userId: number; isPaid: boolean; settle: () => Bought | void; bought?: Bought | void };

export function placeOrder(world: World, person: Person, settle: Order['settle']) {
  const number = randomUUID();
  world.orders.set(number, { userId: person.record.id, isPaid: false, settle });
  return {
    number,
    forAlipay: (): AlipayOrder => ({ result: JSON.stringify({ out_trade_no: number }), isSandbox: false }),
    forWeChat: (): WeChatOrder['result'] => ({
      partnerid: 'stand-in',
      prepayid: number,
      noncestr: number.slice(0, 8),
      timestamp: Math.floor(Date.now() / 1000),
      package: 'Sign=WXPay',
      sign: 'stand-in',
    }),
  };
}

/** Gives whether there is such an order. Being told twice settles it once. */
export function settleOrder(world: World, number: string) {
  const order = world.orders.get(number);
  if (order && !order.isPaid) {
    order.isPaid = true;
    order.bought = order.settle();
  }
  return Boolean(order);
}
