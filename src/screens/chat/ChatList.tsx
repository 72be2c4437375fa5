import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { getChatRoom } from '@/actions/chat/rooms';
import { SearchBar } from '@/components/form/SearchBar';
import { PagedList } from '@/components/list/PagedList';
import { useIsInSight } from '@/components/screen/useIsInSight';
import { useChatInFront } from './useChatInFront';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { openRoom, RoomRow } from './RoomRow';

type ChatListProps = {
  /** Goes on to the administrators' room as soon as it is there. */
  shouldLaunchAdmin?: boolean;
  isLoggedInAsAdmin?: boolean;
};

/** Whom the user can write to. */
export function ChatList({ shouldLaunchAdmin = false, isLoggedInAsAdmin = false }: ChatListProps) {
  const dispatch = useAppDispatch();
  const rooms = useAppSelector(state => state.chat.chatRoom.list);
  const [searchTerm, setSearchTerm] = useState('');
  const words = searchTerm.toLowerCase().split(/\s+/);
  const found = rooms.filter(({ room_name }) => words.every(word => room_name.toLowerCase().includes(word)));

  useChatInFront();
  const mustLaunch = useRef(shouldLaunchAdmin);
  const adminRoom = found.find(({ has_admin }) => has_admin);
  const launch = useEffectEvent(() => {
    if (!mustLaunch.current || !adminRoom) return;
    mustLaunch.current = false;
    openRoom(adminRoom);
  });
  const isInSight = useIsInSight();
  const canLaunch = isInSight && Boolean(adminRoom);
  useEffect(() => {
    if (canLaunch) launch();
  }, [canLaunch]);

  return (
    <GestureHandlerRootView style={styles.fill}>
      <SearchBar value={searchTerm} onChange={setSearchTerm} />
      <PagedList
        data={found}
        filter={searchTerm}
        keyExtractor={({ room_id }) => room_id}
        load={() => dispatch(getChatRoom())}
        emptyText={labels.noMatches}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => <RoomRow key={item.room_id} room={item} isLoggedInAsAdmin={isLoggedInAsAdmin} />}
      />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
