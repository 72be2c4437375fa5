import { io, type ManagerOptions, type Socket, type SocketOptions } from 'socket.io-client';
import { dropUnreadable } from '@/utils/network/dropUnreadable';
import { onAppState } from './appState';
import { os } from './device';

export type { Socket } from 'socket.io-client';

/** A phone that was away for longer may have lost the connection, and would notice only when the server is silent for long. */
const SLEEP = 20_000;

/**
 * A line on which nothing comes for so long, though an answer is due, is taken for dead: a phone that goes from one network
 * to another isn't always told. By itself the client would notice after 45 seconds.
 */
const SILENCE = 15_000;

type Options = Partial<ManagerOptions & SocketOptions> & {
  /** Events that the server always answers by others. Those with a function for the answer needn't be named. */
  answered?: readonly string[];
};

/**
 * Opens a connection of its own, which lasts until the app ends it. `connect`, `connect_error` and `disconnect` come from
 * the socket, news of attempts to connect again from its manager: `socket.io.on('reconnect_attempt', …)`.
 */
export function connectSocket(url: string, { answered = [], ...options }: Options = {}): Socket {
  const socket = io(url, { transports: ['websocket'], forceNew: true, ...options });
  dropUnreadable(socket);
  const stopWatching = watchLine(socket, answered);
  const disconnect = socket.disconnect.bind(socket);
  let isOver = false;
  let leftAt = 0;
  const followPhone = () =>
    onAppState(isInFront => {
      if (!isInFront) leftAt = Date.now();
      // It comes back by itself, and asks for what was missed.
      else if (socket.connected && Date.now() - leftAt > SLEEP) socket.io.engine.close();
    });
  const stop = os === 'web' ? undefined : followPhone();
  socket.disconnect = () => {
    isOver = true;
    stop?.();
    stopWatching();
    return disconnect();
  };
  // The client doesn't come back on its own to a server that has sent it away.
  socket.io.on('close', () => {
    if (!socket.active) setTimeout(() => isOver || socket.connect(), socket.io.reconnectionDelayMax());
  });
  return socket;
}

/** Ends a dead line, so that the next one is opened. Gives the function that stops it. */
function watchLine(socket: Socket, answered: readonly string[]) {
  let patience = SILENCE;
  let askedAt = 0;
  let silence: ReturnType<typeof setTimeout> | undefined;
  const stop = () => {
    clearTimeout(silence);
    silence = undefined;
  };
  const end = () => {
    silence = undefined;
    if (!socket.connected) return;
    // It may only have been slow. On a living one something comes within this time, if only the server's sign of life.
    patience = Math.min(patience * 2, 30_000);
    socket.io.engine.close();
  };
  const hear = ({ type }: { type: string }) => {
    // The server's sign of life doesn't tell how long an answer takes.
    if (type === 'message' && Date.now() - askedAt < SILENCE) patience = SILENCE;
    stop();
  };
  const emit = socket.emit.bind(socket);
  socket.emit = (event, ...data: unknown[]) => {
    if (!silence && (answered.includes(event) || typeof data.at(-1) === 'function')) {
      askedAt = Date.now();
      silence = setTimeout(end, patience);
    }
    return emit(event, ...data);
  };
  socket.io.on('open', () => socket.io.engine.on('packet', hear));
  return stop;
}
