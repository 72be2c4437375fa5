/** @jest-environment node */
import { boardEvents, type BoardAction, type StoredAction } from './boardActions';
import { changeBoards, noBoards, shownBoards } from './boards';
import { joinBoards } from './joinBoards';

/** From 0 to 1, and the same for the same arguments, so that a shortened history keeps its delays. */
function chance(...from: unknown[]) {
  let hash = 9;
  for (const letter of from.join()) hash = Math.imul(hash ^ letter.charCodeAt(0), 0x5f356495);
  return ((hash ^ (hash >>> 15)) >>> 0) / 2 ** 32;
}

type Step = { time: number; who: number; deed: string };
const likely = { draw: 12, undo: 3, clear: 1, add: 2, close: 1, arrange: 2, refresh: 1, reload: 1, 'lose the line': 3 };
const deeds = Object.entries(likely).flatMap(([deed, times]) => Array<string>(times).fill(deed));

/** Lets three people act on the boards of a room, over slow lines that break, and answers what they and a newcomer see in the end, and what the server never got. */
function play(steps: readonly Step[], seed: number) {
  const slowness = 1000 * chance(seed, 'slowness');
  const due: { time: number; run: () => void }[] = [];
  let now = 0,
    clock = 0,
    boardCount = 0;
  jest.spyOn(Date, 'now').mockImplementation(() => 1e9 + now + clock);
  const pass = (until: number) => {
    while (due.length) {
      due.sort((one, other) => one.time - other.time);
      if (due[0].time > until) break;
      now = due[0].time;
      due.shift()!.run();
    }
    now = Number.isFinite(until) ? until : now;
  };
  /** One way of a line: slow, but in order. */
  const createWay = (name: string) => {
    let last = 0;
    return (run: () => void) => {
      due.push({ time: (last = Math.max(last, now + Math.round(slowness * chance(seed, now, name)))), run });
    };
  };

  type Line = {
    isJoined: boolean;
    isBroken: boolean;
    hear: (event: string, data?: unknown) => void;
  };
  const lines = new Set<Line>();
  const stored: StoredAction[] = [];
  const serve = (line: Line, event: string, data: string[]) => {
    const place = boardEvents.findIndex(({ tell }) => tell === event);
    if (event === 'room') line.isJoined = true;
    else if (event === 'serverresumeall') line.hear('clientresume', [...stored]);
    else if (event === 'serverresumesub')
      line.hear(
        'clientresume',
        stored.filter(({ action_data }) => data.includes(JSON.parse(action_data).subSessionId)),
      );
    else if (line.isJoined) {
      stored.push({ action: place + 1, action_data: JSON.stringify(data) });
      for (const other of lines) if (other !== line && other.isJoined) other.hear(boardEvents[place].told, data);
    }
  };

  /** What their phones keep, also when the app is closed. */
  const phones = [0, 1, 2, 3].map(() => new Map<string, BoardAction>());
  /** The ids of all boards and strokes that somebody has made. */
  const made = new Set<string>();

  const enter = (who: number) => {
    const wakeUp = () => {
      clock = Math.round(1e5 * chance(seed, 'clock', who));
    };
    const handlers: Record<string, (data?: unknown) => void> = {};
    const noLine: Line = { isJoined: false, isBroken: true, hear() {} };
    let line = noLine,
      up: ReturnType<typeof createWay>;
    const socket = {
      connected: false,
      on: (event: string, handler: () => void) => {
        handlers[event] = handler;
      },
      emit(event: string, data: string[], answer?: () => void) {
        expect(socket.connected).toBe(true);
        if (line.isBroken) return;
        const own = line,
          copy = structuredClone(data);
        up(() => {
          // What was on its way when the line broke may still arrive.
          if (own.isBroken && chance(seed, now, who) < 0.5) return;
          serve(own, event, copy);
          if (answer && chance(seed, 'answers') < 0.5) own.hear('answer', answer);
        });
      },
    };
    const connect = () => {
      const down = createWay(`to ${who}`);
      up = createWay(`from ${who}`);
      const own: Line = {
        isJoined: false,
        isBroken: false,
        hear: (event, data) =>
          down(() => {
            if (own.isBroken) return;
            wakeUp();
            if (event === 'answer') (data as () => void)();
            else handlers[event](structuredClone(data));
          }),
      };
      lines.add((line = own));
      socket.connected = true;
      wakeUp();
      handlers.connect();
    };

    /** As the client does again and again, also before the answer has come. */
    const askForLife = () => {
      const own = line;
      if (own.isBroken) return;
      handlers.ping();
      up(() => own.hear('pong'));
    };

    const boards = structuredClone(noBoards);
    const { act, resume, drawingOf, refresh } = joinBoards({
      socket: socket as never,
      roomId: 'room',
      userId: who,
      history: 'serverresumeall',
      getBoards: () => boards,
      changeBoards: actions => changeBoards(boards, structuredClone(actions)),
      unsent: {
        keep: (key, action) => phones[who].set(key, action),
        drop: key => phones[who].delete(key),
      },
    });
    const kept = [...phones[who].values()];
    if (chance(seed, now, who) < 0.5) resume(kept.splice(0));
    due.push({
      // By then what was on its way when the app closed has arrived.
      time: now + Math.ceil(slowness),
      run: () => {
        if (line !== noLine) return;
        connect();
        resume(kept);
      },
    });

    const open = () => shownBoards(boards).filter(id => boards.annotationSessions[id].state === 'open');
    const strokesOn = (id: string) => drawingOf(id).getStrokes();
    return {
      see: () => JSON.stringify(open().map(id => [id, ...strokesOn(id).map(stroke => stroke.id)])),
      leave: () => {
        line.isBroken = true;
        line = { ...line };
      },
      do(deed: string) {
        wakeUp();
        askForLife();
        const ids = open();
        const id = ids[Math.floor(ids.length * chance(seed, now))];
        if (deed === 'add') {
          const subSessionId = `${++boardCount}_a`;
          act('image', { subSessionId, fileUrl: 'https://example.com/sheet.png' });
          made.add(subSessionId);
        }
        if (deed === 'lose the line') {
          const own = line;
          own.isBroken = true;
          // The phone notices it later, and later still there is another.
          due.push({
            time: now + Math.round(3 * slowness * chance(seed, now)),
            run: () => {
              if (own !== line) return;
              socket.connected = false;
              handlers.disconnect();
            },
          });
          due.push({
            time: now + Math.round(6 * slowness),
            run: () => {
              if (own === line) connect();
            },
          });
        }
        if (!id) return;
        if (deed === 'close') act('remove_sub', { subSessionId: id });
        if (deed === 'arrange') act('arrange_sub_session', { subSessionId: null, order: ids.toReversed() });
        if (deed === 'refresh') refresh(id);
        if (deed === 'undo') drawingOf(id).undo();
        if (deed === 'clear') {
          drawingOf(id).clear();
          expect(strokesOn(id)).toEqual([]);
        }
        if (deed === 'draw') {
          drawingOf(id).draw({ color: '#000000FF', width: 1, size: [3, 4], points: [1, 1] });
          const drawn = strokesOn(id).at(-1)!;
          expect(drawn.user).toBe(String(who));
          made.add(drawn.id);
        }
      },
    };
  };

  const people = [0, 1, 2].map(enter);
  for (const { time, who, deed } of steps) {
    pass(time);
    if (deed === 'reload') {
      people[who].leave();
      people[who] = enter(who);
    } else people[who].do(deed);
  }
  pass(Infinity);
  people.push(enter(3));
  pass(Infinity);
  const lost = [...made].filter(id => !stored.some(({ action_data }) => action_data.includes(`"${id}"`)));
  const arrived = stored.map(({ action, action_data }) => action + action_data);
  const twice = arrived.filter((one, place) => arrived.indexOf(one) < place);
  return [...people.map(({ see }) => see()), ...lost, ...twice];
}

const areSame = (views: string[]) => new Set(views).size === 1;

/** The least part of a history that still goes wrong. */
function shorten(steps: readonly Step[], seed: number) {
  for (let size = steps.length; size >= 1; size >>= 1) {
    for (let from = 0; from < steps.length;) {
      const rest = steps.toSpliced(from, size);
      if (areSame(play(rest, seed))) from += size;
      else steps = rest;
    }
  }
  return steps;
}

test('whatever happens on the way, everybody ends with the same boards and nothing is lost', () => {
  const histories = Number(process.env.HISTORIES ?? 500);
  let drawn = 0;
  for (let seed = 0; seed < histories; seed++) {
    let time = 0;
    const steps = Array.from({ length: 40 }, (_, place): Step => ({
      time: (time += 1 + Math.floor(400 * chance(seed, place, 'wait') ** 2)),
      who: Math.floor(3 * chance(seed, place, 'who')),
      deed: place ? deeds[Math.floor(deeds.length * chance(seed, place, 'deed'))] : 'add',
    }));
    const views = play(steps, seed);
    if ((JSON.parse(views[0]) as string[][]).some(([, ...strokes]) => strokes.length)) drawn++;
    if (areSame(views)) continue;
    const least = shorten(steps, seed);
    throw new Error(
      [
        `history ${seed}`,
        ...least.map(({ time, who, deed }) => `${time} ms: ${who} ${deed}`),
        ...play(least, seed),
      ].join('\n'),
    );
  }
  // Where nothing is left nobody could differ.
  expect(drawn).toBeGreaterThan(histories / 2);
});

test('events that nobody could have sent change nothing, and drawing goes on', () => {
  const told: Record<string, (data: unknown) => void> = {};
  const boards = structuredClone(noBoards);
  const { drawingOf } = joinBoards({
    socket: { on: (event: string, hear: () => void) => (told[event] = hear) } as never,
    roomId: 'room',
    userId: 1,
    history: 'serverresumeall',
    getBoards: () => boards,
    changeBoards: actions => changeBoards(boards, actions),
    unsent: { keep() {}, drop() {} },
  });
  const subSessionId = '1_a';
  const late = JSON.stringify({ subSessionId, at: 1e300 });
  told.clientresume([
    null,
    { action: 3, action_data: late },
    { action: 4, action_data: JSON.stringify({ subSessionId }) },
  ]);
  told.client3({ subSessionId, at: 1e300 });
  told.client4({ subSessionId: '2_b' });
  drawingOf(subSessionId).draw({ color: '#000000FF', width: 1, size: [3, 4], points: [1, 1] });
  expect(drawingOf(subSessionId).getStrokes()).toHaveLength(1);
  expect(shownBoards(boards)).toEqual([subSessionId]);
});
