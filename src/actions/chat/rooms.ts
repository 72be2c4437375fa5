import * as api from '@/api/chat';
import { NoAnswer } from '@/api/failures';
import { messages } from '@/i18n/messages';
import { chat } from '@/reducers/chat';
import type { Thunk } from '@/store';
import { open } from '@/utils/navigation';
import { updateCommonStates } from '@/actions/common';
import { load, loader, request, wait } from '@/actions/request';
import { alone, endWith } from '@/actions/results';
import { sendNewUserAutoMessage } from './autoMessage';

const { updateChatListState, updateChatState } = chat.actions;
export const { resetChatState: clearChatHistory } = chat.actions;

/** Who is gone is known by the room's name, and what was said there can be read. */
const withGuest = (room: api.ChatRoom): api.ChatRoom =>
  room.users.length
    ? room
    : { ...room, users: [{ ID: 0, FirstName: room.room_name, LastName: '', avatarUrl: null, basic: 1 }] };

const rooms = loader(value => updateChatListState({ prop: 'isLoading', value }));

const AGAIN = 10_000;
let again: ReturnType<typeof setTimeout> | undefined;

/** Loads whom the user can write to, and whether somebody has written, without a connection as soon as there is one. */
export const getChatRoom = () =>
  load(async (dispatch, getState) => {
    const { session } = getState().auth;
    clearTimeout(again);
    await dispatch(loadRooms()).catch(error => {
      const isWanted = () => getState().auth.session === session;
      if (error instanceof NoAnswer) again = setTimeout(() => isWanted() && dispatch(getChatRoom()), AGAIN);
      throw error;
    });
  });

/** The administrators greet who is new. */
const loadRooms = () =>
  rooms.orFail(api.getChatRoomList, ({ chatRooms }, dispatch, getState) => {
    const list = (chatRooms ?? []).map(room => ({
      ...withGuest(room),
      new_msg: (room.unread_msg_count ?? 0) > 0,
    }));
    dispatch(updateChatListState({ prop: 'list', value: list }));
    dispatch(updateChatListState({ prop: 'showNewChatAlert', value: list.some(({ new_msg }) => new_msg) }));
    if (!list.length || !getState().common.isFirstLogin) return;
    dispatch(updateCommonStates({ prop: 'isFirstLogin', value: false }));
    void dispatch(sendNewUserAutoMessage());
  });

/** Opens the room in which the staff talk with the account `uid`. */
export const adminChatTo = ({ uid }: { uid: number }) =>
  request(messages.somethingWrong, async () => {
    const {
      room_id,
      users: [guestUser],
    } = withGuest((await api.getAdminChat({ uid })).chatRoom);
    open('chatScreen', { roomId: room_id, guestUser });
  });

/** Deletes what the user has written in a room, for everybody there. */
export const deleteOwnChatHistory =
  ({ roomId }: { roomId: string }): Thunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const erase = alone(async () => {
      await dispatch(wait(api.deleteOwnChat({ roomId }))).catch(endWith('', messages.failedToDelete));
      return null;
    });
    await dispatch(erase);
    // What is left loads again when the room is opened.
    dispatch(updateChatState({ prop: 'talks', value: { ...getState().chat.talks, [roomId]: undefined } }));
    await dispatch(getChatRoom());
  };
