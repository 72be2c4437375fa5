/**
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node"]}
 */
import * as api from '@/api';
import type { ChatAlert, ChatMessage, FromChatServer, ToChatServer } from '@/api/chatEvents';
import { connectSocket, type Socket } from '@/utils/platform/socket';
import { device, startServer } from './testServer';

const server = startServer();
const people = {
  mia: [1, 'student@example.com'],
  daniel: [2, 'teacher@example.com'],
  grace: [3, 'admin@example.com'],
  tom: [4, 'support@example.com'],
} as const;
const room_id = 'chat-1-2';
const sockets: Socket[] = [];
afterEach(() => sockets.splice(0).forEach(socket => socket.disconnect()));

/** Opens a chat as one of its members, or connects to it without looking. */
async function enter(name: keyof typeof people, room_id = 'chat-1-2', isQuiet = false) {
  const [id, email] = people[name];
  await server.signIn(email);
  const { token } = server;
  const socket: Socket<FromChatServer, ToChatServer> = connectSocket(server.origin);
  sockets.push(socket as never);
  const next = <Name extends keyof FromChatServer>(event: Name) =>
    new Promise<Parameters<FromChatServer[Name]>[0]>(heard => {
      socket.once(event, heard as never);
    });
  socket.emit('join-room', room_id);
  await next('Start_Chat');
  socket.emit('Register_Name', id);
  await next('r_name');
  if (!isQuiet) {
    socket.emit('chat-new', { room_id, token });
    await next('msg-new');
  }
  const say = (message: string) => socket.emit('Send_msg', { msg: { room_id, user_id: id, message }, token });
  return { id, token, socket, next, say };
}

const roomFor = async (name: keyof typeof people, id = room_id) => {
  await server.signIn(people[name][1]);
  return (await api.getChatRoomList()).chatRooms!.find(room => room.room_id === id)!;
};
const unread = async (...room: Parameters<typeof roomFor>) => (await roomFor(...room)).unread_msg_count;
const idsOf = (messages: ChatMessage[]) => messages.map(({ id }) => Number(id));

test('history comes by pages, each message once, and counts as read', async () => {
  expect(await unread('mia')).toBe(1);
  const { socket, token, next } = await enter('mia');
  const pages: ChatMessage[][] = [];
  do {
    socket.emit('chat-old', { oldestMsgId: pages.at(-1)?.at(-1)?.id, room_id, token });
    pages.push(await next('msg-old'));
  } while (pages.at(-1)!.length === 20);
  const ids = idsOf(pages.flat());
  expect(ids).toEqual([...new Set(ids)].sort((one, other) => other - one));
  expect([pages.length, await unread('mia')]).toEqual([2, 0]);

  socket.emit('chat-new', { newestMsgId: ids[3], room_id, token });
  expect(idsOf(await next('msg-new'))).toEqual(ids.slice(0, 3));
});

test('what one says the other hears, or is told of', async () => {
  const mia = await enter('mia');
  mia.say('Are you there?');
  await mia.next('msg3');
  expect(await unread('daniel')).toBe(1);
  const { notificationList } = await api.getNotificationListByPage({ page: 1 });
  expect(notificationList.data[0]).toMatchObject({ notification_type_id: 33, from_user: { ID: 1 } });

  const daniel = await enter('daniel');
  daniel.say('Here I am.');
  const [heard, echo] = await Promise.all([mia.next('msg3'), daniel.next('msg3')]);
  expect(heard).toEqual(echo);
  expect(heard).toMatchObject({ room_id, user_id: 2, message: 'Here I am.' });
  mia.socket.emit('read', { msg: heard, token: mia.token });
  expect(await unread('mia')).toBe(0);
});

test('what no app would send ends neither the server nor the room', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const mia = await enter('mia');
  const boards = connectSocket(`${server.origin}/annotation`);
  sockets.push(boards);
  boards.emit('room', 'lesson').emit('server1', null).emit('serverresumesub', [null]).emit('pushEvent', null);
  mia.socket.emit('Send_msg', null as never).emit('chat-new', null as never);
  const told = mia.next('msg3');
  mia.say(5 as never);
  expect(await told).toMatchObject({ message: '5' });
  await new Promise<void>(resolve => boards.emit('serverresume', 'lesson', resolve));
});

test('what somebody has not seen stays unread, and they are told of it', async () => {
  const late = await enter('mia', room_id, true);
  late.say('I was offline.');
  await late.next('msg3');
  expect(await unread('mia')).toBe(1);

  // The room is open, but behind another app.
  const [mia, daniel] = [await enter('mia'), await enter('daniel')];
  const isTold = new Promise(resolve => {
    server.standIn.world.news.once('notice', ({ record }) => resolve(record.id));
  });
  daniel.say('Are you there?');
  await mia.next('msg3');
  expect(await isTold).toBe(1);
});

test('calls ring in the room, and strangers have no say there', async () => {
  const [mia, daniel] = [await enter('mia'), await enter('daniel')];
  const alert: ChatAlert = {
    room_id,
    user: { id: 1, name: 'Mia Chen', avatar: null },
    msg_type_id: 'VIDEO_CALLING',
    message: 'VIDEO_CALLING',
  };
  jest.spyOn(console, 'warn').mockImplementation();
  await server.signIn('noah@example.com');
  mia.socket.emit('Send_alert_msg', { msg: { ...alert, message: 'from Noah' }, token: server.token });
  mia.socket.emit('Send_alert_msg', { msg: alert, token: mia.token });
  expect(await daniel.next('alert-msg')).toEqual(alert);
});

test('all of the staff answer in one room, and what one has answered is done for the others', async () => {
  const support = 'chat-1-3-4';
  expect([await unread('grace', support), await unread('tom', support)]).toEqual([1, 1]);
  expect((await roomFor('grace', support)).users.map(({ FirstName }) => FirstName)).toEqual(['Mia', 'Tom']);

  const tom = await enter('tom', support);
  tom.say('In your profile, below your name.');
  await tom.next('msg3');
  expect([await unread('grace', support), await unread('mia', support)]).toEqual([0, 1]);
  expect(await roomFor('mia', support)).toMatchObject({ has_admin: true, users: [{ ID: 3 }, { ID: 4 }] });
});

test('a fresh world drops every connection', async () => {
  const { socket } = await enter('mia');
  const isDropped = new Promise(resolve => {
    socket.once('disconnect', resolve);
  });
  server.standIn.restart();
  expect(await isDropped).toBe('transport close');
});

test('who had the app open a moment ago speaks for themselves', async () => {
  ({ token: server.token } = await api.getToken({
    email: 'teacher@example.com',
    password: 'music123',
    ...device,
    osPlayerId: 'phone',
  }));
  const line = new AbortController();
  await fetch(`${server.origin}/stand-in/pushes/phone?lang=en`, { signal: line.signal });
  line.abort();
  const [mia, other] = [await enter('mia'), await enter('mia', 'chat-1-3-4')];
  mia.say('Are you there?');
  other.say('Are you there?');
  await other.next('msg3');
  expect(await other.next('msg3')).toMatchObject({ user_id: 3 });
  const { messages } = server.standIn.world.chatRooms.find(({ id }) => id === room_id)!;
  expect(messages.at(-1)).toMatchObject({ personId: 1, message: 'Are you there?' });
});

test('who has no app open answers messages and takes calls after a moment', async () => {
  const { id, socket, token, next, say } = await enter('mia');
  say('老师好！');
  await next('msg3');
  expect(await next('msg3')).toMatchObject({ user_id: 2, message: expect.stringMatching(/\p{Script=Han}/u) });
  const kind = 'VIDEO_CALLING';
  const msg: ChatAlert = { room_id, user: { id, name: 'Mia', avatar: null }, msg_type_id: kind, message: kind };
  socket.emit('Send_alert_msg', { msg, token });
  await next('alert-msg');
  expect(await next('alert-msg')).toMatchObject({ msg_type_id: 'CALLEE_ANSWERED', user: { id: 2 } });
});
