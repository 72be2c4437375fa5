import { choose } from './choose';
import { reportPaid } from './reportPaid';

/** The stand-in server signs its orders as JSON, whose `out_trade_no` comes back in the result as from the real service. */
export async function payWithAlipay({
  orderString,
}: {
  orderString: string;
  isSandbox: boolean;
}): Promise<{ resultStatus: string; result: string } | false> {
  const outcome = await choose('Alipay');
  const number = numberIn(orderString);
  if (outcome === 'succeeded') await reportPaid(number);
  const resultStatus = { succeeded: '9000', cancelled: '6001', failed: '4000' }[outcome];
  return {
    resultStatus,
    result: outcome === 'succeeded' ? JSON.stringify({ alipay_trade_app_pay_response: { out_trade_no: number } }) : '',
  };
}

const numberIn = (order: string) => /out_trade_no(?:"|%22)?(?::|%3A|=)\s*(?:"|%22)?([\w-]+)/.exec(order)?.[1] ?? '';
