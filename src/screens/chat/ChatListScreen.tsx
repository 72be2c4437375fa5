import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { ChatList } from './ChatList';

export function ChatListScreen({ route: { params } }: SceneProps<'chatListScreen'>) {
  const isLoading = useAppSelector(state => state.chat.chatRoom.isLoading);
  return (
    <Screen title={labels.chat} isBusy={isLoading} canScroll={false}>
      <ChatList {...params} />
    </Screen>
  );
}
