import { settings } from '@/constants/settings';
import { weChat } from '../../../modules/wechat';
import { createTimeId } from './hash';
import { orReturn } from './orReturn';
import type { WeChatOrder, WeChatPayment } from './weChatOrder';

/** Makes the app known to WeChat. Everything else below needs it. */
export const registerWeChat = () => weChat().register(settings.wechatAppId, settings.webUrl);

export const isWeChatInstalled = () => weChat().isInstalled();

/** The person went back or said no, or refused the permission. */
const isGivenUp = (errCode: number) => errCode === -2 || errCode === -4;

function expectSuccess(errCode: number) {
  if (errCode) throw new Error(`WeChat answered ${errCode}.`);
}

/** The code by which the server learns who signs in, or null if the person gave up. */
export async function getWeChatCode() {
  const state = createTimeId();
  const answer = await orReturn(weChat().signIn(state), { errCode: -2 });
  if (isGivenUp(answer.errCode)) return null;
  expectSuccess(answer.errCode);
  if (answer.state !== state) throw new Error('The answer belongs to another sign-in.');
  return answer.code ?? null;
}

async function expectShared(answer: Promise<{ errCode: number }>) {
  // WeChat answers nobody who stays there.
  const { errCode } = await orReturn(answer, { errCode: 0 });
  if (!isGivenUp(errCode)) expectSuccess(errCode);
}

/** Hand a text or a picture to a chat of the person's choice. */
export const shareTextOnWeChat = (text: string) => expectShared(weChat().shareText(text));
export const shareImageOnWeChat = (uri: string) => expectShared(weChat().sharePicture(uri));

/** What WeChat says of the payment; only the server knows whether it arrived. */
export async function payWithWeChat({
  partnerid,
  prepayid,
  noncestr,
  timestamp,
  package: packageValue,
  sign,
}: WeChatOrder): Promise<WeChatPayment> {
  const answer = weChat().pay({
    partnerId: partnerid,
    prepayId: prepayid,
    nonceStr: noncestr,
    timeStamp: String(timestamp),
    // WeChat takes nothing else here, so a server may leave it out.
    package: packageValue || 'Sign=WXPay',
    sign,
  });
  const outcome = await orReturn<{ errCode: number } | null>(answer, null);
  if (!outcome) return 'unknown';
  if (isGivenUp(outcome.errCode)) return 'cancelled';
  expectSuccess(outcome.errCode);
  return 'paid';
}
