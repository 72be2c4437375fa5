import type { ChatMessage } from '@/api/chatEvents';
import { joinChat } from './joinChat';
import { hear, talkIn, waitingIn, type Talks, type WaitingMessage } from './talks';

const room_id = 'r';
const ME = 1;
const GUEST = 2;

jest.useFakeTimers();

/**
 * A chat server with one room, over a line that can break before or behind it. It may keep texts in its own way, and answer
 * with shorter pages if it says where there are more.
 */
function createRoom(keep = (text: string) => text, pageSize = 20) {
  const log: ChatMessage[] = [];
  let chat: Talks = { talks: {}, waiting: [] };
  let handlers: Record<string, (...data: never[]) => void> = {};
  let [isOnline, isDeaf] = [false, false];
  let isSeen = true;
  const names: number[] = [];
  const heard: string[] = [];
  const read: string[] = [];
  /** How many milliseconds anything takes from one side to the other. */
  let lag = 0;
  const travel = (arrive: () => void) => (lag ? void setTimeout(arrive, lag) : arrive());
  const tell = (event: string, ...data: unknown[]) => {
    if (isOnline && !isDeaf) travel(() => handlers[event]?.(...(data as never[])));
  };
  const post = (user_id: number, message: string, data?: ChatMessage['data']) => {
    log.push({ id: Number(log.at(-1)?.id ?? 0) + 1, room_id, user_id, message, data });
    tell('msg3', log.at(-1));
  };
  const answers: Record<string, (data: never) => void> = {
    'join-room': () => tell('Start_Chat'),
    Register_Name: (id: number) => names.push(id),
    read: ({ msg }: { msg: ChatMessage[] }) => read.push(...msg.map(({ message }) => message)),
    'chat-new': ({ newestMsgId }: { newestMsgId: number }) => {
      tell('msg-new', log.filter(({ id }) => Number(id) > newestMsgId).reverse());
    },
    'chat-old': ({ oldestMsgId = Infinity }: { oldestMsgId?: number }) => {
      const older = log.filter(({ id }) => Number(id) < oldestMsgId).reverse();
      const page = older.length ? older.slice(0, pageSize) : null;
      tell('msg-old', page, pageSize < 20 && older.length > pageSize);
    },
    Send_msg: ({ msg: { user_id, message, data } }: { msg: ChatMessage }) =>
      post(Number(user_id), keep(message), data && { lesson_id: String(data.lesson_id) as never }),
  };
  const emit = jest.fn((event: string, data: never) => {
    if (isOnline) travel(() => answers[event]?.(data));
  });
  let line: ReturnType<typeof joinChat>;
  const enter = ({ isQuiet = false } = {}) => {
    handlers = {};
    line = joinChat({
      socket: { emit, on: (event: string, handle: () => void) => (handlers[event] = handle) } as never,
      roomId: room_id,
      userId: ME,
      isQuiet,
      isSeen: () => isSeen,
      getToken: () => 'token',
      getTalks: () => chat,
      onMessages: (told, page) => (chat = hear(chat, room_id, told, page)),
      onSent: message =>
        (chat = { ...chat, waiting: chat.waiting.map(each => (each.key === message.key ? message : each)) }),
      onAlert: ({ user }) => heard.push(user.name),
      onState: () => {},
    });
  };
  let lines = 0;
  /** The server is asked for a sign of life ten seconds after the last one. */
  const beat = (line: number) =>
    setTimeout(() => {
      if (line !== lines) return;
      travel(() => {
        tell('pong');
        travel(() => beat(line));
      });
    }, 10_000);
  const connect = () => {
    [isOnline, isDeaf] = [true, false];
    beat(++lines);
    tell('connect');
  };
  let keys = 0;
  const say = (message: string, data?: ChatMessage['data']) => {
    const written: WaitingMessage = { room_id, user_id: ME, message, data, key: String(++keys), writtenAt: 0 };
    chat = { ...chat, waiting: [...chat.waiting, written] };
    line.send(written);
  };
  enter();
  return {
    tell,
    post,
    say,
    enter,
    connect,
    emit,
    loadOlder: () => line.loadOlder(),
    turnAway: () => (isSeen = false),
    turnBack: () => {
      isSeen = true;
      line.look();
    },
    names: () => names,
    heard: () => heard,
    read: () => read,
    /** What is sent still arrives, but nothing comes back. */
    deafen: () => (isDeaf = true),
    listen: () => (isDeaf = false),
    disconnect: () => {
      isDeaf = false;
      tell('disconnect');
      isOnline = false;
    },
    remove: (text: string) =>
      log.splice(
        log.findIndex(({ message }) => message === text),
        1,
      ),
    slowDown: (milliseconds: number) => (lag = milliseconds),
    forget: () => (chat = { talks: {}, waiting: chat.waiting }),
    log: () => log.map(({ message }) => message),
    shown: () => talkIn(chat, room_id).messages.map(({ message }) => message),
    hasOlder: () => talkIn(chat, room_id).hasOlder,
    waiting: () => waitingIn(chat, room_id).map(({ message }) => message),
  };
}

test('what is written without a connection waits for it, and is sent once', () => {
  const room = createRoom();
  room.post(GUEST, 'hello');
  room.say('one');
  expect([room.shown(), room.waiting()]).toEqual([[], ['one']]);
  room.connect();
  expect([room.shown(), room.waiting()]).toEqual([['hello', 'one'], []]);
});

test.each(['the room stays open', 'the app starts anew'])(
  'a message whose echo was lost is found, not repeated, when %s',
  how => {
    const room = createRoom();
    room.post(ME, 'yes');
    room.connect();
    room.deafen();
    room.say('yes');
    room.disconnect();
    room.say('no');
    const answers = Array.from({ length: 25 }, (_, place) => `well? ${place}`);
    for (const text of answers) room.post(GUEST, text);
    if (how === 'the app starts anew') {
      room.forget();
      room.enter();
    }
    room.connect();
    expect(room.log()).toEqual(['yes', 'yes', ...answers, 'no']);
    expect([room.shown(), room.waiting()]).toEqual([room.log().slice(-room.shown().length), []]);
  },
);

test.each([[['hello']], [[]]])(
  'a message whose echo alone was lost is found before what was heard since, after %j',
  before => {
    const room = createRoom();
    for (const text of before) room.post(GUEST, text);
    room.connect();
    room.deafen();
    room.say('one');
    room.listen();
    room.post(GUEST, 'well?');
    jest.advanceTimersByTime(60_000);
    const all = [...before, 'one', 'well?'];
    expect([room.log(), room.shown(), room.waiting()]).toEqual([all, all, []]);
  },
);

test('what had been missed never puts what was heard out of order', () => {
  const told = (...ids: number[]) => ids.map(id => ({ id, room_id, user_id: GUEST, message: String(id) }));
  const known = hear({ talks: {}, waiting: [] }, room_id, told(5, 4, 2, 1));
  const shown = (...ids: number[]) => talkIn(hear(known, room_id, told(...ids)), room_id).messages.map(({ id }) => id);
  expect(shown(5, 4, 3)).toEqual([1, 2, 3, 4, 5]);
  // Read before the newest one was there.
  expect(shown(4, 3, 2)).toEqual([1, 2, 4, 5, 3]);
  expect(shown(6, 4)).toEqual([1, 2, 4, 5, 6]);
});

test('each time the room is joined the name is told; what is said then is receipted once somebody looks', () => {
  const room = createRoom();
  room.post(GUEST, 'hello');
  room.connect();
  room.post(GUEST, 'well?');
  expect(room.read()).toEqual(['well?']);
  room.turnAway();
  room.post(GUEST, 'are you there?');
  room.disconnect();
  room.post(GUEST, 'hello?');
  room.connect();
  expect([room.shown(), room.read(), room.names()]).toEqual([room.log(), ['well?'], [ME, ME]]);
  room.turnBack();
  expect(room.read()).toEqual(['well?', 'are you there?']);
});

test.each([
  ['the room stays open', []],
  ['the room stays open', ['yes']],
  ['the app starts anew', ['yes']],
])('messages that never arrived are sent again when %s, after %j', (how, before) => {
  const room = createRoom();
  for (const text of before) room.post(ME, text);
  room.connect();
  room.emit.mockImplementationOnce(() => {});
  room.say('no');
  room.post(GUEST, 'well?');
  room.emit.mockImplementationOnce(() => {});
  room.say('yes');
  expect(room.log()).toEqual([...before, 'well?']);
  if (how === 'the app starts anew') {
    room.disconnect();
    room.forget();
    room.enter();
    room.connect();
  }
  jest.advanceTimersByTime(30_000);
  expect([room.log(), room.waiting()]).toEqual([[...before, 'well?', 'no', 'yes'], []]);
});

test.each([true, false])('what a dying line held back is in the room once, whether it still arrives: %s', arrives => {
  const room = createRoom();
  room.connect();
  const answer = room.emit.getMockImplementation()!;
  const onTheWay: Parameters<typeof answer>[] = [];
  room.emit.mockImplementation((...said) => void onTheWay.push(said));
  room.deafen();
  for (const text of ['one', 'two', 'three']) {
    room.say(text);
    jest.advanceTimersByTime(9000);
  }
  room.disconnect();
  room.emit.mockImplementation(answer);
  room.connect();
  // Its own answer isn't taken for that of the other one.
  room.say('one');
  // Whoever goes on writing keeps it from nothing.
  for (let second = 1; second <= 30; second++) {
    room.say('hello?');
    jest.advanceTimersByTime(1000);
    if (second === 26 && arrives) for (const said of onTheWay) answer(...said);
  }
  const others = room.log().filter(text => text !== 'hello?');
  expect([others.sort(), room.waiting()]).toEqual([['one', 'one', 'three', 'two'], []]);
});

test('what still arrives while it is looked for is in the room once', () => {
  const room = createRoom();
  room.post(GUEST, 'hello');
  room.connect();
  let arrive = () => {};
  const answer = room.emit.getMockImplementation()!;
  room.emit.mockImplementationOnce((...said) => void (arrive = () => answer(...said)));
  room.say('yes');
  room.disconnect();
  jest.advanceTimersByTime(120_000);
  room.forget();
  room.enter();
  room.slowDown(1000);
  room.connect();
  // What came since is on its way to the phone, and the last page isn't asked for yet.
  jest.advanceTimersByTime(4500);
  arrive();
  jest.advanceTimersByTime(60_000);
  expect([room.log(), room.waiting()]).toEqual([['hello', 'yes'], []]);
});

test('a lost message is not taken for the same words of before', () => {
  const room = createRoom();
  room.post(ME, 'yes');
  // It was left before the message could be sent.
  room.enter({ isQuiet: true });
  room.connect();
  room.emit.mockImplementationOnce(() => {});
  room.say('yes');
  room.disconnect();
  room.connect();
  jest.advanceTimersByTime(30_000);
  expect([room.log(), room.waiting()]).toEqual([['yes', 'yes'], []]);
});

test('of two messages on their way with the same words the lost one is sent again', () => {
  const room = createRoom();
  room.connect();
  const answer = room.emit.getMockImplementation()!;
  const onTheWay: Parameters<typeof answer>[] = [];
  room.emit.mockImplementation((...said) => void onTheWay.push(said));
  room.say('yes');
  room.say('yes!');
  answer(...onTheWay[0]);
  room.disconnect();
  room.emit.mockImplementation(answer);
  room.forget();
  room.enter();
  room.connect();
  jest.advanceTimersByTime(30_000);
  expect([room.log(), room.waiting()]).toEqual([['yes', 'yes!'], []]);
});

test.each([
  ['Well done 🎹', (text: string) => text.replace(/\p{So}/gu, '??'), 1],
  ['C < D', (text: string) => text.replace('<', '&lt;'), 1],
  ['你好', () => 'ä½ å¥½', 5],
])('what comes back in another form is not sent for ever: %s', (text, keep, times) => {
  const room = createRoom(keep);
  room.connect();
  room.say(text);
  jest.advanceTimersByTime(200_000);
  expect([room.log(), room.waiting()]).toEqual([Array(times).fill(keep(text)), []]);
});

test.each([3, 5.5, 9, 14, 25])('nothing is sent twice over a line on which all takes %d seconds each way', seconds => {
  const room = createRoom();
  room.post(GUEST, 'hello');
  room.connect();
  room.disconnect();
  for (const text of ['one', 'two']) room.say(text);
  room.slowDown(seconds * 1000);
  room.connect();
  jest.advanceTimersByTime(600_000);
  expect([room.log(), room.waiting()]).toEqual([['hello', 'one', 'two'], []]);
});

test('a lesson whose number comes back as a text was sent once', () => {
  const room = createRoom();
  room.connect();
  room.say('NEW_PRIVATE_LESSON', { lesson_id: 3 });
  expect(room.waiting()).toEqual([]);
});

test('a message that was lost twice is taken neither for the next one nor for one from another phone', () => {
  const room = createRoom();
  room.connect();
  for (const lose of [() => room.say('one'), () => jest.advanceTimersByTime(25_000)]) {
    const answer = room.emit.getMockImplementation()!;
    room.emit.mockImplementation((event, data) => (event === 'Send_msg' ? undefined : answer(event, data)));
    lose();
    room.emit.mockImplementation(answer);
  }
  room.post(ME, 'from elsewhere');
  room.say('two');
  jest.advanceTimersByTime(30_000);
  expect([room.log(), room.waiting()]).toEqual([['from elsewhere', 'two', 'one'], []]);
});

test.each(['join-room', 'chat-old', 'chat-new'])('what the server leaves unanswered is asked again: %s', event => {
  const room = createRoom();
  for (let count = 1; count <= 30; count++) room.post(GUEST, String(count));
  const ignore = () => {
    const answer = room.emit.getMockImplementation()!;
    room.emit.mockImplementation((asked, data) => {
      if (asked !== event) return answer(asked, data);
      room.emit.mockImplementation(answer);
    });
  };
  if (event !== 'chat-new') ignore();
  room.connect();
  if (event === 'chat-new') {
    room.disconnect();
    room.post(GUEST, '31');
    ignore();
    room.connect();
  }
  jest.runOnlyPendingTimers();
  room.loadOlder();
  expect(room.shown()).toEqual(room.log());
});

test.each(['the way in', 'an older page'])('a line so slow that %s is asked for twice sends a message once', what => {
  const room = createRoom();
  for (let count = 1; count <= 30; count++) room.post(GUEST, String(count));
  room.connect();
  const answer = room.emit.getMockImplementation()!;
  const onTheWay: Parameters<typeof answer>[] = [];
  room.emit.mockImplementation((...asked) => void onTheWay.push(asked));
  if (what === 'an older page') room.loadOlder();
  else {
    room.disconnect();
    room.connect();
  }
  jest.runOnlyPendingTimers();
  room.say('yes');
  for (const asked of onTheWay) answer(...asked);
  expect([room.log().slice(30), room.waiting()]).toEqual([['yes'], []]);
});

test('the first message of a room whose echo was lost is found, not repeated', () => {
  const room = createRoom();
  room.connect();
  room.deafen();
  room.say('hello');
  room.disconnect();
  room.connect();
  expect([room.log(), room.waiting()]).toEqual([['hello'], []]);
});

test.each([20, 15])('older messages come %d at a time, also after a page was lost with its connection', pageSize => {
  const room = createRoom(undefined, pageSize);
  for (let count = 1; count <= 45; count++) room.post(GUEST, String(count));
  room.connect();
  expect([room.shown().length, room.hasOlder()]).toEqual([pageSize, true]);
  room.deafen();
  room.loadOlder();
  room.disconnect();
  room.connect();
  room.loadOlder();
  room.loadOlder();
  expect([room.shown(), room.hasOlder()]).toEqual([room.log(), false]);
});

test('what was deleted meanwhile is gone once the room is opened again', () => {
  const room = createRoom();
  for (let count = 1; count <= 30; count++) room.post(GUEST, String(count));
  room.connect();
  room.loadOlder();
  room.remove('25');
  room.enter();
  room.connect();
  expect(room.shown()).toEqual(room.log().slice(-20));
  room.loadOlder();
  expect(room.shown()).toEqual(room.log());
});

test('a text that came as a number is a text, and what is no message is left out', () => {
  const room = createRoom();
  room.post(GUEST, 5 as never);
  room.connect();
  room.tell('msg3', null);
  room.post(GUEST, 6 as never);
  expect(room.shown()).toEqual(['5', '6']);
});

test('who calls is heard, unless the name or picture is none', () => {
  const room = createRoom();
  room.connect();
  for (const user of [{ name: 'Noah' }, { name: {} }, { name: 'Mia', avatar: null }, { name: 'Ava', avatar: {} }])
    room.tell('alert-msg', { user });
  expect(room.heard()).toEqual(['Noah', 'Mia']);
});

test('what is said while a room opens on a line that breaks stands where it was said', () => {
  const room = createRoom();
  const answer = room.emit.getMockImplementation()!;
  room.emit.mockImplementation((event, data) => (event === 'chat-old' ? undefined : answer(event, data)));
  room.connect();
  room.post(GUEST, 'hello');
  room.disconnect();
  for (let count = 1; count <= 25; count++) room.post(GUEST, String(count));
  room.emit.mockImplementation(answer);
  room.connect();
  expect(room.shown()).toEqual(room.log().slice(-20));
});
