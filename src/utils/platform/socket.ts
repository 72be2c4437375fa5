import { io, type ManagerOptions, type Socket, type SocketOptions } from 'socket.io-client';
import { dropUnreadable } from '@/utils/network/dropUnreadable';
import { onAppState } from './appState';
import { os } from './device';

export type { Socket } from 'socket.io-client';

/** A phone that was away for longer may have lost the connection, and would notice only when the server is silent for long. */
const SLEEP = 20_000;

/**
 * Opens a connection of its own, which lasts until the app ends it. `connect`, `connect_error` and `disconnect` come from
 * the socket, news of attempts to connect again from its manager: `socket.io.on('reconnect_attempt', …)`.
 */
export function connectSocket(url: string, options?: Partial<ManagerOptions & SocketOptions>): Socket {
  const socket = io(url, { transports: ['websocket'], forceNew: true, ...options });
  dropUnreadable(socket);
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
    return disconnect();
  };
  // The client doesn't come back on its own to a server that has sent it away.
  socket.io.on('close', () => {
    if (!socket.active) setTimeout(() => isOver || socket.connect(), socket.io.reconnectionDelayMax());
  });
  return socket;
}
