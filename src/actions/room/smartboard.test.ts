import { connect } from '@/api/endpoint';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { shownBoards } from '@/utils/board/boards';
import { alert } from '@/utils/platform/alert';
import { download, removeFile } from '@/utils/platform/files';
import { connectSocket } from '@/utils/platform/socket';
import { onSendGift, resetGiftState } from './gift';
import {
  addGroupedPendingActions,
  addPendingActions,
  drawingOf,
  enterRoom,
  getMappedActions,
  isRoomComing,
  loadBackground,
  rearrangeTab,
  removeAnnotationSession,
  uploadSheets,
} from './smartboard';

jest.mock('@/utils/platform/alert');
jest.mock('@/utils/platform/files');
jest.mock('@/utils/platform/socket');

/** A connection whose other end is the test. */
function createLine() {
  const handlers: [string, (data?: unknown) => void][] = [];
  const socket = {
    connected: true,
    on: (event: string, handler: () => void) => handlers.push([event, handler]),
    off: () => handlers.splice(0),
    emit: jest.fn(),
    disconnect: jest.fn(),
  };
  jest.mocked(connectSocket).mockReturnValueOnce(socket as never);
  return {
    socket,
    ...socket,
    hear: (event: string, data?: unknown) =>
      handlers.filter(([name]) => name === event).forEach(([, handle]) => handle(data)),
  };
}

const enter = (roomId: string) => {
  const line = createLine();
  const leave = store.dispatch(enterRoom({ url: 'https://boards.example', roomId, history: 'serverresumeall' }));
  return { ...line, leave };
};
const tabs = () => shownBoards(store.getState().lessonSession);
const picture = { path: 'file:///one.jpg', mime: 'image/jpeg', name: 'one.jpg' };

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(download).mockResolvedValue('file:///kept.jpg');
  jest.mocked(removeFile).mockResolvedValue();
  store.dispatch(user.actions.updateUserState({ prop: 'id', value: 7 }));
});

test('whoever enters a room has left the one before, and its late farewell changes nothing', () => {
  const first = enter('first');
  first.hear('client4', { subSessionId: '1_a', noPhoto: true, at: 1 });
  const second = enter('second');
  expect(first.disconnect).toHaveBeenCalled();
  expect(tabs()).toEqual([]);
  second.hear('client4', { subSessionId: '1_b', noPhoto: true, at: 1 });
  first.leave();
  expect(tabs()).toEqual(['1_b']);
  expect(second.disconnect).not.toHaveBeenCalled();
  second.leave();
  expect(tabs()).toEqual([]);
});

test.each<[string, boolean, [string, string?][]]>([
  ['while their history may be on its way', true, [['connect']]],
  ['after a line that was too slow, while another one is made', true, [['connect'], ['disconnect', 'ping timeout']]],
  [
    'after another that never began',
    false,
    [['connect'], ['disconnect', 'ping timeout'], ['disconnect', 'ping timeout']],
  ],
  ['where none can be made', false, [['connect'], ['disconnect', 'ping timeout'], ['connect_error']]],
  ['after a line that broke', false, [['connect'], ['disconnect', 'transport close']]],
  ['from a server that answers no more than signs of life', false, [['connect'], ['pong']]],
])('boards are waited for: %s (%s)', (_, isComing, news) => {
  const { hear, leave } = enter('slow');
  for (const [event, reason] of news) hear(event, reason);
  expect(isRoomComing()).toBe(isComing);
  leave();
});

test('whoever comes back to boards that others lay over finds them again', () => {
  const below = enter('below');
  const above = enter('above');
  const again = createLine();
  above.leave();
  again.hear('client4', { subSessionId: '1_a', noPhoto: true, at: 1 });
  expect(tabs()).toEqual(['1_a']);
  below.leave();
  expect(tabs()).toEqual([]);
});

test.each([
  ['answers it', true],
  ['only shows signs of life', false],
])('what was drawn without a connection is still sent after the user has left, to a server that %s', (_, answers) => {
  const { socket, hear, leave } = enter('room');
  hear('client4', { subSessionId: '1_a', noPhoto: true, at: 1 });
  socket.connected = false;
  drawingOf('1_a').draw({ color: '#000000', width: 1, size: [3, 4], points: [1, 1] });
  leave();
  expect([socket.emit.mock.calls, socket.disconnect.mock.calls]).toEqual([[], []]);

  socket.connected = true;
  hear('connect');
  hear('clientresume', [{ action: 4, action_data: '{"subSessionId":"1_a","noPhoto":true}' }]);
  expect(socket.emit.mock.calls.map(([event]) => event)).toEqual(['room', 'serverresumeall', 'server1']);
  const [, , confirm] = socket.emit.mock.lastCall!;
  hear('pong');
  expect(socket.disconnect).not.toHaveBeenCalled();
  if (answers) confirm();
  else hear('pong');
  expect(socket.disconnect).toHaveBeenCalledTimes(1);
  expect(tabs()).toEqual([]);
});

test.each([
  ['in the room', false],
  ['while its giver leaves', true],
])(
  'a gift that a lost connection took along is sent again until the others know, and paid once: %s',
  async (_, hasLeft) => {
    const paid: string[] = [];
    connect(async ({ method, path }) => {
      if (method === 'POST') paid.push(path);
      return { gift: {} };
    });
    const { emit, disconnect, hear, leave } = enter('room');
    const gifts = () => emit.mock.calls.filter(([event]) => event === 'pushEvent');
    store.dispatch(resetGiftState());
    const shown = store.dispatch(onSendGift(9, 'i'));
    if (hasLeft) leave();
    await shown;
    expect(Boolean(store.getState().gift.openGift)).toBe(!hasLeft);
    hear('connect');
    expect([gifts().length, disconnect.mock.calls.length]).toEqual([2, 0]);
    gifts()[1][2]();
    hear('connect');
    leave();
    expect([gifts().length, disconnect.mock.calls.length, paid]).toEqual([2, 1, ['gift']]);
  },
);

test('what was drawn on an earlier visit is there at once, but the boards count as loaded with their history only', async () => {
  const before = enter('lesson');
  before.hear('client4', { subSessionId: '1_a', fileUrl: 'https://boards.example/sheet.png', at: 1 });
  before.socket.connected = false;
  drawingOf('1_a').draw({ color: '#000000', width: 1, size: [3, 4], points: [1, 1] });
  const { hear, leave } = enter('lesson');
  await new Promise(resolve => setTimeout(resolve));
  const isLoaded = () => store.getState().lessonSession.isLoaded;
  expect([tabs(), isLoaded()]).toEqual([['1_a'], false]);
  hear('clientresume', []);
  expect(isLoaded()).toBe(true);
  before.leave();
  leave();
});

test.each<[string, object, string[]]>([
  ['a gift in a lesson', { event_type_id: 'send_gift', data: { gift: { id: 3, hid: 'c' } } }, ['gift?hid=c']],
  [
    'one of several gifts in a meet',
    {
      event_type_id: 'send_meet_gift',
      data: {
        gifts: [
          { gid: 1, hid: 'a', recipient_user_id: 8 },
          { gid: 2, hid: 'b', recipient_user_id: '7' },
        ],
      },
    },
    ['gift?hid=b'],
  ],
  [
    'gifts for others',
    { event_type_id: 'send_meet_gift', data: { gifts: [{ gid: 1, hid: 'a', recipient_user_id: 8 }] } },
    [],
  ],
  ['a record without a gift', { event_type_id: 'send_gift' }, []],
])('%s', async (_, event, expected) => {
  const asked: string[] = [];
  connect(async (_row, path) => {
    asked.push(path);
    return { gift: {} };
  });
  const { hear, leave } = enter('room');
  hear('newEvent', event);
  await new Promise(resolve => setTimeout(resolve));
  expect(asked).toEqual(expected);
  leave();
});

test('an upload that fails can be tried again, and ends with its room', async () => {
  const { emit, leave } = enter('room');
  const answers: (object | number)[] = [
    500,
    { statusCode: 422 },
    { annotationSessions: [{ session_id: '1_a', fileUrl: 'https://x.y/1' }] },
  ];
  const asked: string[] = [];
  connect(async ({ method }) => {
    asked.push(method);
    if (method === 'GET') return {};
    const answer = answers.shift();
    if (typeof answer === 'number') throw answer;
    return answer;
  });
  jest.mocked(alert).mockImplementation((_title, _text, buttons) => buttons!.at(-1)!.onPress!());
  expect(await store.dispatch(uploadSheets([picture], { roomId: 'room' }))).toBe('1_a');
  expect(alert).toHaveBeenCalledTimes(2);
  // In a long call the token has run out, and only another answer than that of a file renews it.
  expect(asked).toEqual(['GET', 'POST', 'GET', 'POST', 'GET', 'POST']);
  expect(tabs()).toEqual(['1_a']);
  expect(emit).toHaveBeenCalledWith(
    'server5',
    expect.objectContaining({ subSessionId: '1_a', fileUrl: 'https://x.y/1' }),
    expect.anything(),
  );

  let finish = (_: object) => {};
  connect(async ({ method }) => (method === 'GET' ? {} : new Promise(resolve => (finish = resolve))));
  const late = store.dispatch(uploadSheets([picture], { roomId: 'room' }));
  await new Promise(resolve => setTimeout(resolve));
  const next = enter('next');
  finish({ annotationSessions: [{ session_id: '2_b', fileUrl: 'https://x.y/2' }] });
  expect(await late).toBeUndefined();
  expect(tabs()).toEqual([]);
  leave();
  next.leave();
});

test('boards can also be added, arranged and taken away without the server', () => {
  const { leave } = enter('room');
  addPendingActions({ event: 'image', data: { noPhoto: true, at: 1 }, subSessionId: '1_a' });
  const stored = getMappedActions([{ action: 4, action_data: '{"subSessionId":"2_b","noPhoto":true}' }]);
  addGroupedPendingActions({ '2_b': stored });
  expect(tabs()).toEqual(['1_a', '2_b']);
  rearrangeTab({ order: ['2_b', '1_a'] });
  expect(tabs()).toEqual(['2_b', '1_a']);
  store.dispatch(removeAnnotationSession({ subSessionId: '2_b' }));
  expect(tabs()).toEqual(['1_a']);
  leave();
});

test('what others name is fetched from servers only, and into no other folder', async () => {
  const { hear, leave } = enter('room');
  hear('client4', { subSessionId: '1_a', fileUrl: 'file:///secrets', at: 1 });
  hear('client4', { subSessionId: '2_/../../b', fileUrl: 'https://x.y/2', at: 2 });
  expect(tabs()).toEqual(['2_/../../b']);
  await store.dispatch(loadBackground('2_/../../b'));
  expect(jest.mocked(download).mock.calls.map(([url, name]) => [url, name])).toEqual([
    ['https://x.y/2', expect.stringMatching(/^[\w-]+\.jpg$/)],
  ]);
  leave();
});
