import {
  boardEvents,
  isMoment,
  readHistory,
  type BoardAction,
  type BoardRecord,
  type StoredAction,
} from './boardActions';
import type { Boards } from './boards';
import { createDrawing, type Drawing } from './createDrawing';
import { toSections } from '@/utils/lists';
import type { Socket } from '@/utils/platform/socket';

type Options = {
  socket: Pick<Socket, 'connected' | 'disconnect' | 'emit' | 'off' | 'on'>;
  roomId: string;
  userId: number;
  /** What asks for the history of all boards. */
  history: 'serverresume' | 'serverresumeall';
  getBoards: () => Boards;
  changeBoards: (actions: BoardAction[]) => void;
  /** Outlasts the app, and holds what the server hasn't confirmed. */
  unsent: { keep: (key: string, action: BoardAction) => void; drop: (key: string) => void };
};

const keyOf = ({ event, data: { user_id, subSessionId, id, at } }: BoardAction) =>
  [event, user_id, subSessionId, id ?? at].join();

/** Records come from outside: boards' ids also name fields and files, and pictures are fetched from servers only. */
const isSound = ({ data: { subSessionId, fileUrl, at } }: BoardAction) =>
  isMoment(at) && (!subSessionId || /^\d+_/.test(subSessionId)) && (!fileUrl || /^https?:/i.test(fileUrl));

const LONGEST_WAIT = 5 * 60_000;

/** Shares the boards of a room over a connection that may break at any time. */
export function joinBoards({ socket, roomId, userId, history, getBoards, changeBoards, unsent }: Options) {
  /** Strokes change too often for the store. */
  const drawings = new Map<string, Drawing>();
  /** What may not have arrived yet. */
  const open = new Map<string, BoardAction>();
  /** What of it is sent again unless the history has it: it went over a connection that broke, or on an earlier visit. */
  let doubtful: BoardAction[] = [];
  /** What of it went over this connection, in parts: one ends whenever the server is asked for a sign of life. */
  let sent: BoardAction[][] = [[], []];
  /** What sends anything else that the server hasn't answered, such as gifts. */
  const unanswered = new Set<() => void>();
  let onConfirmed = () => {};
  /** All that was ever drawn may still be on its way, for minutes on a slow line. A sign of life comes behind it. */
  let [isOpen, isComing] = [false, false];
  /** The latest time that anybody told. */
  let latest = 0;

  const isKnown = ({ subSessionId }: BoardRecord) => !subSessionId || subSessionId in getBoards().annotationSessions;
  const take = (all: readonly BoardAction[]) => {
    const actions = all.filter(isSound);
    for (const { data } of actions) latest = Math.max(latest, data.at);
    const news = actions.filter(({ event, data }) => !['draw', 'undo', 'clear'].includes(event) || !isKnown(data));
    if (news.length) changeBoards(news);
    for (const { key, data } of toSections(actions, action => action.data.subSessionId ?? ''))
      if (key) drawingOf(key).change(data);
  };
  const confirm = (actions: readonly BoardAction[]) => {
    for (const key of actions.map(keyOf)) if (open.delete(key)) unsent.drop(key);
    onConfirmed();
  };
  const send = (action: BoardAction) => {
    const { tell } = boardEvents.find(({ event }) => event === action.event)!;
    // A socket without a connection keeps what it gets and sends it before the room is joined.
    if (!socket.connected) return;
    sent.at(-1)?.push(action);
    socket.emit(tell, action.data, () => confirm([action]));
  };
  const act = (event: BoardAction['event'], data: BoardRecord) => {
    const noPhoto = getBoards().annotationSessions[data.subSessionId ?? '']?.noPhoto || undefined;
    const more = event === 'draw' ? null : { session_id: roomId, drawer: userId };
    const action = {
      event,
      data: { noPhoto, ...data, ...more, sessionId: roomId, user_id: userId, at: Math.max(Date.now(), latest + 1) },
    };
    unsent.keep(keyOf(action), action);
    take([action]);
    open.set(keyOf(action), action);
    send(action);
  };
  /** Takes what the user did on an earlier visit that ended before it had arrived for certain. */
  const resume = (actions: readonly BoardAction[]) => {
    take(actions);
    for (const action of actions) open.set(keyOf(action), action);
    doubtful.push(...actions);
    if (socket.connected) askForHistory();
  };
  /** Sends what no board keeps, again after a lost connection until the server answers. */
  const emit = (event: string, data: object, onAnswer: (answer: unknown) => void) => {
    const send = () =>
      socket.emit(event, data, (answer: unknown) => {
        unanswered.delete(send);
        onAnswer(answer);
        onConfirmed();
      });
    unanswered.add(send);
    if (socket.connected) send();
  };
  const askForHistory = () => socket.emit(history, roomId, () => changeBoards([]));
  const drawingOf = (subSessionId: string) => {
    const drawing =
      drawings.get(subSessionId) ??
      createDrawing(String(userId), (event, data) => act(event, { ...data, subSessionId }));
    drawings.set(subSessionId, drawing);
    return drawing;
  };
  const refresh = (subSessionId: string) => {
    if (socket.connected) socket.emit('serverresumesub', [subSessionId], () => {});
  };

  /** Brings there what is on its way, over one connection after the other. */
  const follow = () => {
    socket.on('connect', () => {
      doubtful = [...open.values()];
      isOpen = isComing = true;
      socket.emit('room', roomId);
      for (const sendAgain of unanswered) sendAgain();
      askForHistory();
    });
    socket.on('disconnect', (reason: string) => {
      // A line that was given up as too slow hinders the next one, which may take long to open. One that never did was dead.
      isComing &&= isOpen && reason === 'ping timeout';
      isOpen = false;
      sent = [[], []];
    });
    socket.on('connect_error', () => {
      isComing = false;
    });
    // Not every server answers what is drawn. What went before it was asked for one sign is there by the next.
    socket.on('ping', () => sent.push([]));
    socket.on('pong', () => {
      isComing = false;
      confirm(sent.shift() ?? []);
    });
    socket.on('clientresume', (stored: StoredAction[]) => {
      const actions = readHistory(stored);
      take(actions);
      changeBoards([]);
      confirm(actions);
      doubtful.filter(action => open.has(keyOf(action))).forEach(send);
      doubtful = [];
    });
  };

  /** What was drawn without a connection is still sent, and a gift is paid by the answer to it. */
  const leave = () => {
    const end = () => {
      clearTimeout(patience);
      socket.disconnect();
    };
    const patience = setTimeout(end, LONGEST_WAIT);
    onConfirmed = () => {
      if (!open.size && !unanswered.size) end();
    };
    // By then there may be another room's.
    changeBoards = () => {};
    socket.off();
    follow();
    onConfirmed();
  };

  follow();
  /** Takes what somebody else does. */
  const hear = (event: BoardAction['event'], data: BoardRecord) => {
    // A new board has a picture, or says that it needs none.
    if (event === 'image' && !data.fileUrl && !data.noPhoto) return;
    if (event !== 'image' && !isKnown(data)) refresh(data.subSessionId!);
    take([{ event, data: { at: latest + 1, ...data } }]);
  };
  for (const { event, told } of boardEvents) socket.on(told, (data: BoardRecord) => hear(event, data));

  return { socket, act, take, hear, resume, drawingOf, refresh, emit, leave, isComing: () => isComing };
}
