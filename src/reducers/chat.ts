import { original } from '@reduxjs/toolkit';
import type { ChatRoom } from '@/api/chat';
import type { ChatMessage } from '@/api/chatEvents';
import { hear, type Page, type Talks, type WaitingMessage } from '@/utils/chat/talks';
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
  /** What was said in the rooms, and what waits to be sent there. */
  ...({ talks: {}, waiting: [] } as Talks),
  /** The room that is open: whether it can be heard, and whether older messages are on their way. */
  line: { isJoined: false, isLoading: false, isBroken: false },
};

/** The rooms stay until another user signs in. */
export const chat = slice(
  initialState,
  ({ on, set, setIn, reset }) => ({
    updateChatState: set(),
    updateChatListState: setIn('chatRoom'),
    resetChatState: reset(),
    hearMessages: on<{ roomId: string; told: ChatMessage[]; page?: Page }>((state, { roomId, told, page }) => {
      const plain = original(state)!;
      return { ...plain, ...hear(plain, roomId, told, page) };
    }),
    /** Also replaces a message that waits already. */
    keepWaiting: on<WaitingMessage>((state, message) => {
      const place = state.waiting.findIndex(({ key }) => key === message.key);
      state.waiting.splice(place < 0 ? state.waiting.length : place, 1, message);
    }),
  }),
  { survivesLogout: true },
);
