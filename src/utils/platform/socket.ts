import { io, type ManagerOptions, type SocketOptions } from 'socket.io-client';

export type { Socket } from 'socket.io-client';

/**
 * Opens a connection of its own. `connect`, `connect_error` and `disconnect` come from the socket,
 * news of attempts to connect again from its manager: `socket.io.on('reconnect_attempt', …)`.
 */
export const connectSocket = (url: string, options?: Partial<ManagerOptions & SocketOptions>) =>
  io(url, { transports: ['websocket'], forceNew: true, ...options });
