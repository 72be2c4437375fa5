import { choose } from './choose';
import { reportPaid } from './reportPaid';
import { standIn } from './standIn';
import type { WeChatOrder, WeChatPayment } from './weChatOrder';

export async function registerWeChat() {}

export const isWeChatInstalled = async () => standIn.hasWeChat;

export async function getWeChatCode() {
  const outcome = await choose('WeChat');
  if (outcome === 'failed') throw new Error('WeChat failed.');
  return outcome === 'succeeded' ? 'wechat-code' : null;
}

async function share(_what: string) {
  if ((await choose('WeChat')) === 'failed') throw new Error('WeChat failed.');
}
export const shareTextOnWeChat = share;
export const shareImageOnWeChat = share;

export async function payWithWeChat({ prepayid }: WeChatOrder): Promise<WeChatPayment> {
  const outcome = await choose('WeChat Pay');
  if (outcome === 'failed') throw new Error('WeChat Pay failed.');
  if (outcome === 'cancelled') return 'cancelled';
  await reportPaid(prepayid);
  return 'paid';
}
