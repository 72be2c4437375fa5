import type { Server as HttpServer } from 'node:http';
import { Server, type Socket } from 'socket.io';
import { dropUnreadable } from '@/utils/network/dropUnreadable';
import { addAnnotation } from './annotation';
import { addSignalling } from './signalling';
import { addChat } from './chat';
import type { StandIn } from './http';

/** The chat server, and the annotation server beside it. */
export function addSockets(http: HttpServer, standIn: StandIn) {
  // The app speaks the protocol of before 2020, as the real servers do.
  const sockets = new Server(http, { cors: { origin: true, credentials: true }, allowEIO3: true });
  const tolerate = (socket: Socket, next: () => void) => {
    dropUnreadable(socket);
    next();
  };
  sockets.use(tolerate).on('new_namespace', server => server.use(tolerate));
  addChat(sockets, standIn);
  addAnnotation(sockets, standIn);
  addSignalling(sockets, standIn);
  return sockets;
}
