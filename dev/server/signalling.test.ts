/**
 * @jest-environment node
 * @jest-environment-options {"customExportConditions": ["node"]}
 */
import * as api from '@/api';
import { connectSocket, type Socket } from '@/utils/platform/socket';
import { startServer } from './testServer';

const server = startServer();
const LESSON = { bookingSlotId: 72 };
const ROOM = 'lesson-72';
const sockets: Socket[] = [];
afterEach(() => sockets.splice(0).forEach(socket => socket.disconnect()));

/** Signs in on a device of its own and goes to the lesson's call, or asks to be let in. */
async function come(person: 'teacher' | 'noah', id: string, knocks?: string) {
  await server.signIn(`${person}@example.com`);
  const { token } = server;
  const { lessonSession } = await api.getLessonSessionRoomId(LESSON);
  const query = { room: ROOM, token: lessonSession.jitoken, id, ...(knocks && { knocks }) };
  const socket = connectSocket(`${server.origin}/conference`, { query });
  sockets.push(socket);
  const next = (event: string) => new Promise(heard => socket.once(event, (...values) => heard(values)));
  const log = async (send: typeof api.enterLessonRoom) => {
    server.token = token;
    await send({ roomId: ROOM, serverUrl: '', annotServerUrl: '' });
  };
  return { socket, next, log };
}

test('the host of a lesson leads its call, whoever came first, and lets the others in', async () => {
  server.standIn.world.settings.calls = 'closed';
  const early = await come('noah', 'early');
  expect(await early.next('error')).toEqual(['AUTHENTICATION_REQUIRED']);

  server.standIn.world.settings.calls = 'open';
  const noah = await come('noah', 'first');
  expect(await noah.next('leaders')).toEqual([[]]);
  server.standIn.world.settings.calls = 'locked';
  const knocks = jest.fn();
  noah.socket.on('knock', knocks);
  await come('noah', 'outside', 'Noah');
  const teacher = await come('teacher', 'host');
  expect(await Promise.all([teacher.next('leaders'), teacher.next('knock')])).toEqual([
    [['host']],
    ['outside', 'Noah'],
  ]);
  expect(knocks).not.toHaveBeenCalled();
});

test('the page of people tells that somebody was there until the last device left or was switched off', async () => {
  const visits = async () => {
    const page = await (await fetch(`${server.origin}/stand-in/?to=2`)).text();
    return /in the room[^<]*/.exec(page)?.[0];
  };
  const [phone, tablet] = [await come('noah', 'phone'), await come('noah', 'tablet')];
  await phone.log(api.enterLessonRoom);
  await tablet.log(api.enterLessonRoom);
  await tablet.log(api.exitLessonRoom);
  expect(await visits()).toMatch(/^in the room from \S+ \S+$/);

  server.standIn.world.calls.find(({ id }) => id === LESSON.bookingSlotId)!.status = 'CP';
  phone.socket.disconnect();
  while (!/^in the room from \S+ \S+ until \S+ \S+$/.test((await visits())!));
});
