import type { ChatRoom } from '@/api/chat';
import * as types from '@/constants/actionTypes';
import { slice } from './slice';

const initialState = {
  chatRoom: {
    isLoading: false,
    /** `new_msg` marks a room with unread messages. */
    list: [] as (ChatRoom & { new_msg: boolean })[],
    /** Some room has unread messages. */
    showNewChatAlert: false,
  },
  /** Where the open room stands in the list; -1 for none. */
  roomIndex: -1,
};

/** The rooms stay until another user signs in. */
export const chat = slice(
  initialState,
  ({ set, setIn, reset }) => ({
    updateChatState: set(types.UPDATE_CHAT_STATE),
    updateChatListState: setIn('chatRoom', types.UPDATE_CHAT_LIST_STATE),
    resetChatState: reset(types.RESET_CHAT_STATE),
  }),
  { survivesLogout: true },
);
