/** The signed order that the server prepared with WeChat. */
export type WeChatOrder = {
  partnerid: string;
  prepayid: string;
  noncestr: string;
  timestamp: string | number;
  package: string;
  sign: string;
};
