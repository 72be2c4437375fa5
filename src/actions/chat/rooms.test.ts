import { updateCommonStates } from '@/actions/common';
import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { store } from '@/store';
import { getChatRoom } from './rooms';

const socket = {
  listeners: {} as Record<string, () => void>,
  sent: [] as unknown[][],
  on: (event: string, listener: () => void) => (socket.listeners[event] = listener),
  once: (event: string, listener: () => void) => socket.on(event, listener),
  emit: (...message: unknown[]) => socket.sent.push(message),
  disconnect: () => socket.sent.push(['closed']),
  io: { on() {} },
};
const mockConnect = jest.fn(() => socket);
jest.mock('@/utils/platform/socket', () => ({ connectSocket: () => mockConnect() }));

const load = async (chatRooms?: object[] | null) => {
  connect(async () => ({ chatRooms: chatRooms?.map(room => ({ users: [], ...room })) }));
  await store.dispatch(getChatRoom());
  return store.getState().chat.chatRoom;
};

test('a room with unread messages is marked, and an empty answer empties the list', async () => {
  const counts = [3, 2, 0, null, undefined];
  const { list, showNewChatAlert } = await load(
    counts.map((unread_msg_count, place) => ({ room_id: String(place), unread_msg_count })),
  );
  expect(list.map(({ room_id, new_msg }) => new_msg && room_id)).toEqual(['0', '1', false, false, false]);
  expect(showNewChatAlert).toBe(true);
  expect(await load(null)).toMatchObject({ list: [], showNewChatAlert: false, isLoading: false });
});

test('without a connection the list loads as soon as there is one', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  connect(async () => {
    throw new NoAnswer();
  });
  await store.dispatch(getChatRoom());
  connect(async () => ({ chatRooms: [{ room_id: 1, users: [], unread_msg_count: 1 }] }));
  await jest.advanceTimersByTimeAsync(10_000);
  expect(store.getState().chat.chatRoom.showNewChatAlert).toBe(true);
  jest.useRealTimers();
});

test('the administrators greet who signs in for the first time, once', async () => {
  store.dispatch(updateCommonStates({ prop: 'isFirstLogin', value: true }));
  await load([]);
  await load([{ room_id: 'a' }, { room_id: 'b', has_admin: true }]);
  await load([{ room_id: 'b', has_admin: true }]);
  expect(mockConnect).toHaveBeenCalledTimes(1);

  socket.listeners.connect();
  socket.listeners.Start_Chat();
  socket.listeners.msg3();
  expect(socket.sent).toEqual([
    ['join-room', 'b'],
    ['Register_Name', store.getState().user.user.id],
    ['auto_msg', { data: { room_id: 'b', type: 'NEW_USER', lang: 'en' }, token: '' }],
    ['closed'],
  ]);
});
