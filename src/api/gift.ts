import { only, platform, returns, unread } from './endpoint';

const { get, getBy, post } = platform;

export type Gift = {
  id: number;
  /** Fetches the gift. */
  hid: string;
  name: string;
  imgUrl: string;
  /** 1 for a gift that can't be sent yet. */
  coming_soon: number;
  /** The animation. */
  json: string;
};

/** How often the user got a gift. */
export type ReceivedGift = { name: string; imgUrl: string; count: number };

export type GiftRecipient = { user_id: number; first_name: string; last_name: string; avatar_url: string | null };

/** `gid` and `hid` are the gift's two ids. */
export type SentGift = { gid: number; hid: string; recipient_user_id: number };

export const getGifts = get('gifts', returns<{ gifts: Gift[] }>);
export const getGift = get('gift?hid={hid}', returns<{ gift: Gift }>);
/** `data` is the annotation server's answer to the gift. */
export const giftSend = post('gift', ({ data }: { data: unknown }) => ({ data }), returns<unknown>, unread);
/** The gifts of a lesson, or else of a meet. */
export const giftReceived = getBy(
  'user/gifts',
  ({ bookingSlotId, meetId }: { bookingSlotId?: number | null; meetId?: number | null }) =>
    bookingSlotId ? { bsid: bookingSlotId } : { mid: meetId },
  returns<{ gifts: (ReceivedGift & { id: number })[] }>,
);
export const giftReceivedTotal = get('gifts-received', returns<{ gifts: (ReceivedGift & { gift_id: number })[] }>);
/** Who is in the lesson, or else in the meet. */
export const getGiftRecipients = getBy(
  'gift-recipients',
  ({ lessonSessionId, meetId }: { lessonSessionId?: number | null; meetId?: number | null }) =>
    lessonSessionId ? { lsid: lessonSessionId } : { mid: meetId },
  returns<{ recipients: GiftRecipient[] }>,
);
export const recordSentGifts = post(
  'send-gift',
  only<{ mid?: number | null; lsid?: number | null; sentGifts: SentGift[] }>({
    mid: true,
    lsid: true,
    sentGifts: true,
  }),
  returns<unknown>,
  unread,
);
