import { requireNativeModule } from 'expo';

/** How a request to WeChat ended: 0 well, -2 given up, -4 refused by the person, anything else a failure. */
type Answer = { errCode: number };

type WeChat = {
  /** Makes the app known to WeChat; everything below needs it. By the universal link WeChat comes back to iPhones. */
  register: (appId: string, universalLink: string) => Promise<void>;
  isInstalled: () => Promise<boolean>;
  /** Gives a code by which our server learns who signs in, and `state` as it was. */
  signIn: (state: string) => Promise<Answer & { code?: string; state?: string }>;
  /** Hands over an order that the server prepared and signed. */
  pay: (
    order: Record<'partnerId' | 'prepayId' | 'nonceStr' | 'timeStamp' | 'package' | 'sign', string>,
  ) => Promise<Answer>;
  /** Hand a text, or a picture of the phone, to a chat of the person's choice. */
  shareText: (text: string) => Promise<Answer>;
  sharePicture: (uri: string) => Promise<Answer>;
};

export const weChat = () => requireNativeModule<WeChat>('WeChat');
