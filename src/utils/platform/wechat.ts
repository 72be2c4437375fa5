import { isWechatInstalled, registerApp, requestPayment, sendAuthRequest, shareImage } from 'expo-native-wechat';
import { settings } from '@/constants/settings';
import { createTimeId } from './hash';
import type { WeChatOrder } from './weChatOrder';

/** Makes the app known to WeChat. Everything else below needs it. */
export async function registerWeChat() {
  await registerApp({ appid: settings.wechatAppId, universalLink: settings.webUrl });
}

export const isWeChatInstalled = () => isWechatInstalled();

/** The code by which the server learns who signs in, or null if the person gave up. */
export async function getWeChatCode() {
  const state = createTimeId();
  try {
    const { data } = await sendAuthRequest({ scope: 'snsapi_userinfo', state });
    if (data.state !== state) throw new Error('The answer belongs to another sign-in.');
    return data.code;
  } catch (failure) {
    if (isCancelled(failure)) return null;
    throw failure;
  }
}

/** Hands a picture to a chat of the person's choice. */
export const shareImageOnWeChat = (uri: string) => shareImage({ src: uri, scene: 0 });

/** Ends well when WeChat reports the payment; only the server knows whether it arrived. */
export async function payWithWeChat({ partnerid, prepayid, noncestr, timestamp, sign }: WeChatOrder) {
  await requestPayment({ partnerId: partnerid, prepayId: prepayid, nonceStr: noncestr, timeStamp: String(timestamp), sign });
}

/** WeChat reports -2 when the person goes back or says no, -4 when the person refuses the permission. */
const isCancelled = (failure: unknown) => /\((-2|-4)\)/.test(String(failure));
