import { unseen } from '@/api/client';
import * as api from '@/api/gift';
import { GIFT_EVENT, STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { gift } from '@/reducers/gift';
import type { Thunk } from '@/store';
import { annotationSocket } from '@/utils/board/annotationSocket';
import { alert } from '@/utils/platform/alert';
import { readItem, removeItemsOf, saveItem } from '@/utils/platform/storage';
import { load, loader, orNull } from '@/actions/request';

export const { updateGiftState, resetGiftState } = gift.actions;

/** A gift's two ids: one to keep it under, one to fetch it with. */
type GiftIds = Pick<api.Gift, 'id' | 'hid'>;

const latestGifts = loader(isLoading => updateGiftState({ prop: 'isLoading', value: isLoading }));
export const getGiftList = () =>
  latestGifts(api.getGifts, ({ gifts }, dispatch) => dispatch(updateGiftState({ prop: 'gifts', value: gifts })));

/** Lets the user choose a gift, at once: one that is still playing ends. */
export const chooseGift = (): Thunk => dispatch => {
  dispatch(updateGiftState({ prop: 'openGift', value: null }));
  dispatch(updateGiftState({ prop: 'giftSelectionModalVisible', value: true }));
};

const latestRecipients = loader(isLoading => updateGiftState({ prop: 'isGiftRecipientListLoading', value: isLoading }));
export const getGiftRecipientList = (call: { meetId?: number | null; lessonSessionId?: number | null }) =>
  latestRecipients(
    () => api.getGiftRecipients(call),
    ({ recipients }, dispatch) => dispatch(updateGiftState({ prop: 'giftRecipients', value: recipients })),
  );

/** What the user got in a lesson or a meet, or null if it can't be loaded. */
export const getReceivedGifts =
  (call: { bookingSlotId?: number | null; meetId?: number | null }): Thunk<Promise<api.ReceivedGift[] | null>> =>
  async () => {
    const answer = await api.giftReceived(call).catch(orNull);
    return answer && (answer.gifts ?? []);
  };

/** What the user got in all lessons and meets. */
export const getAllReceivedGifts = async () => (await api.giftReceivedTotal()).gifts ?? [];

const TIP = `${STRING.AS_KEY.GIFT}@tip`;
/** Whether gifts are still to be introduced, which happens once. */
export async function isGiftTipNew() {
  try {
    if (await readItem(TIP)) return false;
    await saveItem(TIP, '1');
    return true;
  } catch (error) {
    return Boolean(orNull(error));
  }
}

/** Forgets all gifts, also those that are kept on the phone. */
export const clearGiftHistory = (): Thunk<Promise<void>> => dispatch => {
  dispatch(resetGiftState());
  return removeItemsOf(STRING.AS_KEY.GIFT);
};

/** Plays a gift here, unless the call is left before it has come. Its animation is fetched once and then kept on the phone. */
const showGift = ({ id, hid }: GiftIds) =>
  load(async dispatch => {
    const call = annotationSocket.current;
    const key = `${STRING.AS_KEY.GIFT}@${id}`;
    const kept: api.Gift | null = await readItem(key)
      .then(text => text && JSON.parse(text))
      .catch(() => null);
    const shown = kept ?? (await unseen(() => api.getGift({ hid }))).gift;
    if (annotationSocket.current === call) dispatch(updateGiftState({ prop: 'openGift', value: shown }));
    if (!kept) await saveItem(key, JSON.stringify(shown));
  });

export const onOpenGift = ({ data }: { data: { gift: GiftIds } }) => showGift(data.gift);

/** Opens what somebody in the call gives; in a meet only what is meant for the user. */
export const receiveGift =
  ({ event_type_id, data }: { event_type_id: string; data?: { gift?: GiftIds; gifts?: api.SentGift[] } }): Thunk =>
  (dispatch, getState) => {
    const { id } = getState().user.user;
    // Phones with an older version pass on a number that the server wrote as a text.
    const own = data?.gifts?.find(({ recipient_user_id }) => Number(recipient_user_id) === id);
    const gift = event_type_id === GIFT_EVENT.SEND_GIFT ? data?.gift : own && { id: own.gid, hid: own.hid };
    if (gift) void dispatch(onOpenGift({ data: { gift } }));
  };

type GiftEvent = { event_type_id: (typeof GIFT_EVENT)[keyof typeof GIFT_EVENT]; data: object; session_id: string };

/** The others have seen the gift already, so its giver has to hear that it isn't paid: 402 tells of too little in the wallet. */
const payFor =
  (record: () => Promise<unknown>): Thunk<Promise<void>> =>
  async dispatch => {
    await dispatch(
      load(() =>
        record().catch(error => {
          alert(labels.gift, error === 402 ? messages.giftNotPaid : messages.giftNotConfirmed);
          throw error;
        }),
      ),
    );
  };

/** Tells the server of a gift what the call has answered to it. */
export const giftSendNotificaton = (data: unknown) => payFor(() => api.giftSend({ data }));

/**
 * Tells the others in the call, and then the server with the call's answer. That comes first: until the gift shows here its
 * giver may have gone to another room.
 */
const push =
  (event: GiftEvent, record: (answer: unknown) => Thunk<Promise<void>>): Thunk =>
  (dispatch, getState) => {
    const socket = annotationSocket.current;
    if (!socket) return console.warn('gift: no call is connected');
    const { session } = getState().auth;
    socket.emit('pushEvent', { ...event, user_id: getState().user.user.id }, answer => {
      // Whoever has signed in since doesn't pay for it.
      if (getState().auth.session === session) void dispatch(record(answer));
    });
  };

/** Gives a gift to the other person of a lesson or a call. */
export const onSendGift =
  (id: number, hid: string): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(
      push(
        {
          event_type_id: GIFT_EVENT.SEND_GIFT,
          data: { gift: { id, hid } },
          session_id: getState().lessonSession.lessonRoomInfo.room_id,
        },
        giftSendNotificaton,
      ),
    );
    await dispatch(showGift({ id, hid }));
  };

/** Gives gifts to people of a meet. */
export const sendMeetGifts =
  ({ gifts, meetId, roomId }: { gifts: api.SentGift[]; meetId: number; roomId: string }): Thunk<Promise<void>> =>
  async dispatch => {
    const [first] = gifts;
    if (!first) return;
    dispatch(
      push({ event_type_id: GIFT_EVENT.SEND_MEET_GIFT, data: { gifts }, session_id: roomId }, () =>
        payFor(() => api.recordSentGifts({ mid: meetId, sentGifts: gifts })),
      ),
    );
    await dispatch(showGift({ id: first.gid, hid: first.hid }));
  };
