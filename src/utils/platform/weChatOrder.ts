/** The signed order that the server prepared with WeChat. */
export type WeChatOrder = {
  partnerid: string;
  prepayid: string;
  noncestr: string;
  timestamp: string | number;
  package: string;
  sign: string;
};

/** "unknown": the person came back without an answer of WeChat, and may or may not have paid. */
export type WeChatPayment = 'paid' | 'cancelled' | 'unknown';
