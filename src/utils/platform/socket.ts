// @ts-expect-error -- Newer versions have types, but the servers don't understand them.
import io from 'socket.io-client';
import { dropUnreadable } from '@/utils/network/dropUnreadable';
import { onAppState } from './appState';
import { os } from './device';

type Events = Record<string, (...news: never[]) => unknown>;

/** What a connection tells of itself, beside the events of its server. */
type LineEvents = Record<
  'connect' | 'connect_error' | 'disconnect' | 'reconnect_failed' | 'ping' | 'pong',
  (news: never) => unknown
>;

/** A connection, by the events that come and those that go. */
export type Socket<
  Heard extends Events = Events,
  Told extends Events = Record<string, (...data: unknown[]) => void>,
> = {
  connected: boolean;
  on: <Name extends keyof (Heard & LineEvents)>(
    event: Name,
    listener: (Heard & LineEvents)[Name],
  ) => Socket<Heard, Told>;
  once: Socket<Heard, Told>['on'];
  /** Without an event for all of them. */
  off: (event?: string, listener?: () => unknown) => Socket<Heard, Told>;
  emit: <Name extends keyof Told>(event: Name, ...data: Parameters<Told[Name]>) => Socket<Heard, Told>;
  disconnect: () => void;
};

/** What the client keeps behind its sockets: the line, and the attempts to get another. */
type Manager = {
  opts: { transports: string[] };
  engine: { pingInterval: number; pingTimeout: number; ping: () => void; close: () => void };
  skipReconnect: boolean;
  reconnectionDelayMax: () => number;
  on: (event: 'connect_error' | 'open' | 'pong' | 'close', listener: (reason?: string) => void) => void;
};

type Options = Partial<Record<'reconnectionAttempts' | 'reconnectionDelay' | 'reconnectionDelayMax', number>> & {
  /** Without it the app sends requests where it can have no WebSocket. */
  transports?: ['websocket'];
  query?: Record<string, string>;
  /** What the server tells at first may take minutes on a slow line, such as all that was ever drawn on a board. */
  beginsSlowly?: boolean;
};

/** A phone that was away for longer may have lost the connection, and would notice only when the server is silent for long. */
const SLEEP = 20_000;

/** How long the first sign of life may take. It comes behind what the server tells at first, so at most it may be minutes. */
const FIRST_SIGN = 20_000;
const LATEST_SIGN = 5 * 60_000;

/** Opens a connection of its own, which lasts until the app ends it. */
export function connectSocket(url: string, { beginsSlowly = false, ...options }: Options = {}): Socket {
  const socket: Socket & { io: Manager; connect: () => void } = io(url, {
    forceNew: true,
    transports: ['websocket', 'polling'],
    ...options,
  });
  const manager = socket.io;
  dropUnreadable(socket);
  // Requests come second: when a line breaks, phones and browsers may repeat them, and the server gets a message twice.
  manager.on('connect_error', () => manager.opts.transports.reverse());
  const disconnect = socket.disconnect.bind(socket);
  let isOver = false;
  let leftAt = 0;
  const followPhone = () =>
    onAppState(isInFront => {
      if (!isInFront) leftAt = Date.now();
      // It comes back by itself, and asks for what was missed.
      else if (socket.connected && Date.now() - leftAt > SLEEP) manager.engine.close();
    });
  const stop = os === 'web' ? undefined : followPhone();
  socket.disconnect = () => {
    isOver = true;
    stop?.();
    disconnect();
  };
  let patience = FIRST_SIGN;
  let openedAt = 0;
  let asking: ReturnType<typeof setInterval> | undefined;
  // A phone that goes from one network to another isn't always told that its line is dead. As the server wants it, the client
  // might notice after more than a minute; so it does within 30 seconds.
  manager.on('open', () => {
    const { engine } = manager;
    openedAt = Date.now();
    engine.pingInterval = Math.min(engine.pingInterval, 10_000);
    engine.pingTimeout = patience;
    // The client would ask once and wait, and a server that nobody asks for half a minute gives the line up, too.
    if (beginsSlowly) asking = setInterval(() => engine.ping(), 20_000);
  });
  manager.on('pong', () => {
    clearInterval(asking);
    asking = undefined;
    // Where one comes soon, the lines before were dead rather than slow.
    if (Date.now() - openedAt < FIRST_SIGN) patience = FIRST_SIGN;
    // On a line that has been too slow, all that was drawn may come again.
    if (patience === FIRST_SIGN) manager.engine.pingTimeout = 10_000;
  });
  manager.on('close', reason => {
    // Without any sign it may only have been slow, so the next ones get twice the time.
    if (asking && reason === 'ping timeout') patience = Math.min(patience * 2, LATEST_SIGN);
    clearInterval(asking);
    asking = undefined;
    // The client doesn't come back on its own to a server that has sent it away.
    if (manager.skipReconnect) setTimeout(() => isOver || socket.connect(), manager.reconnectionDelayMax());
  });
  return socket;
}
