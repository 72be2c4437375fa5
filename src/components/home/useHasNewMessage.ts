import { getChatRoom } from '@/actions/chat/rooms';
import { useAppDispatch, useAppSelector } from '@/store';
import { useNews } from './useNews';

/** Whether somebody has written to the user, for a home to show. */
export function useHasNewMessage() {
  const dispatch = useAppDispatch();
  useNews(() => dispatch(getChatRoom()));
  return useAppSelector(state => state.chat.chatRoom.showNewChatAlert);
}
