import { getChatRoom } from '@/actions/chat/rooms';
import { useNews } from '@/components/screen/useNews';
import { useAppDispatch, useAppSelector } from '@/store';

/** Whether somebody has written to the user, for a home to show. */
export function useHasNewMessage() {
  const dispatch = useAppDispatch();
  useNews(() => dispatch(getChatRoom()), { atFirst: true });
  return useAppSelector(state => state.chat.chatRoom.showNewChatAlert);
}
