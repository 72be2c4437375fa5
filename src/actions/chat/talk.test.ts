import { endSession } from '@/actions/request';
import { connect } from '@/api/endpoint';
import type { UserRecord } from '@/api/user';
import { auth } from '@/reducers/auth';
import { chat } from '@/reducers/chat';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { saveItem } from '@/utils/platform/storage';
import { resumeWaiting } from './resumeWaiting';
import { enterChat, say, sendWaiting } from './talk';

type Hear = (data?: unknown) => void;
let server: Record<string, Hear> = {};
const mockEmit = jest.fn();
const mockConnect = () => {
  server = {};
  return {
    on: (event: string, hear: Hear) => (server[event] = hear),
    off() {},
    emit: mockEmit,
    disconnect() {},
  };
};
jest.mock('@/utils/platform/socket', () => ({ connectSocket: () => mockConnect() }));

const asked = () => mockEmit.mock.calls.splice(0).map(([event]) => event);

test('a message that was sent just before the app closed is looked for before it is sent again', async () => {
  connect(async () => ({}));
  store.dispatch(auth.actions.loginUserSuccess('token'));
  const leave = store.dispatch(enterChat('r'));
  server.Start_Chat();
  server['msg-old']([]);
  store.dispatch(say('r', { message: 'hello' }));
  expect(asked()).toContain('Send_msg');

  store.dispatch(chat.actions.resetChatState());
  leave();
  await store.dispatch(resumeWaiting());
  server.Start_Chat();
  server['msg-old']([]);
  expect(asked()).not.toContain('Send_msg');
  for (let sign = 0; sign < 2; sign++) server.pong();
  expect(asked()).not.toContain('Send_msg');
  server['msg-old']([]);
  expect(asked()).toContain('Send_msg');
});

test('what was never sent goes before what may have arrived, and once that is found its room is asked for nothing more', () => {
  jest.useFakeTimers();
  store.dispatch(chat.actions.resetChatState());
  const message = { room_id: 'doubtful', user_id: 0, message: 'hello', key: 'a', writtenAt: 0, sentAfter: 1 };
  store.dispatch(chat.actions.keepWaiting(message));
  store.dispatch(chat.actions.keepWaiting({ ...message, room_id: 'new', key: 'b', sentAfter: undefined }));
  store.dispatch(sendWaiting());
  const join = () => {
    server.connect();
    server.Start_Chat();
    return mockEmit.mock.calls.find(([event]) => event === 'join-room');
  };
  for (const room_id of ['new', 'newer']) {
    expect(join()).toEqual(['join-room', room_id]);
    server['msg-old']([]);
    server.msg3({ ...message, room_id, id: 2 });
    jest.advanceTimersByTime(1);
    asked();
    expect(join()).toEqual(['join-room', 'doubtful']);
    if (room_id === 'new') store.dispatch(say('newer', { message: 'hello' }));
    asked();
  }
  server['msg-new']([{ ...message, id: 2 }]);
  asked();
  jest.advanceTimersByTime(600_000);
  expect(asked()).toEqual([]);
});

test('what an earlier version of the app has kept is not said again', async () => {
  store.dispatch(chat.actions.resetChatState());
  await saveItem('msg', JSON.stringify([{ _id: 1, room_id: 'r', user_id: 1, message: 'long ago' }]));
  await store.dispatch(resumeWaiting());
  expect(store.getState().chat.waiting).toEqual([]);
});

test('a room that never takes its message holds up no other one', () => {
  jest.useFakeTimers();
  store.dispatch(chat.actions.resetChatState());
  store.dispatch(say('gone', { message: 'hello' }));
  store.dispatch(say('here', { message: 'hello' }));
  const joined = () => {
    server.connect();
    return mockEmit.mock.lastCall;
  };
  expect(joined()).toEqual(['join-room', 'gone']);
  jest.advanceTimersByTime(31_000);
  expect(joined()).toEqual(['join-room', 'here']);
  store.dispatch(say('gone', { message: 'hello again' }));
  expect(joined()).toEqual(['join-room', 'here']);
});

test('what waits is sent for its writer only', () => {
  const signIn = (id: number) => {
    store.dispatch(endSession());
    store.dispatch(auth.actions.loginUserSuccess(`token of ${id}`));
    store.dispatch(user.actions.setUserProfile({ id } as UserRecord));
    server = {};
    store.dispatch(sendWaiting());
    return Object.keys(server).length > 0;
  };
  store.dispatch(chat.actions.resetChatState());
  signIn(1);
  store.dispatch(say('r', { message: 'hello' }));
  expect([signIn(2), signIn(1)]).toEqual([false, true]);
});

test('a room goes on where another one was opened over it and left', () => {
  store.dispatch(chat.actions.resetChatState());
  const joined = () => {
    server.connect();
    return mockEmit.mock.lastCall;
  };
  const leave = store.dispatch(enterChat('below'));
  store.dispatch(enterChat('above'))();
  expect(joined()).toEqual(['join-room', 'below']);
  leave();
});

test('what was written in one room is sent while another one is open', () => {
  store.dispatch(chat.actions.resetChatState());
  const leave = store.dispatch(enterChat('below'));
  store.dispatch(say('below', { message: 'hello' }));
  const leaveOpen = store.dispatch(enterChat('above'));
  server.connect();
  expect(mockEmit.mock.lastCall).toEqual(['join-room', 'below']);
  leaveOpen();
  leave();
});

test('a room is left once all that was sent there has come back', () => {
  jest.useFakeTimers();
  store.dispatch(chat.actions.resetChatState());
  for (const [room, message] of ['a one', 'a two', 'b three'].map(words => words.split(' ')))
    store.dispatch(say(room, { message }));
  const hear = (id: number, message: string) => {
    server.msg3({ id, room_id: 'a', user_id: store.getState().user.user.id, message });
    jest.advanceTimersByTime(1);
    server.connect();
    return mockEmit.mock.lastCall;
  };
  server.connect();
  server.Start_Chat();
  server['msg-old']([]);
  expect([hear(1, 'one'), hear(2, 'two')]).toEqual([
    ['join-room', 'a'],
    ['join-room', 'b'],
  ]);
});
