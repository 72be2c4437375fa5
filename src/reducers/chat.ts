import type { ChatRoom } from '@/api/chat';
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
    updateChatState: set(),
    updateChatListState: setIn('chatRoom'),
    resetChatState: reset(),
  }),
  { survivesLogout: true },
);
