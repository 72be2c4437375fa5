import type { Server as HttpServer } from 'node:http';
import { Server } from 'socket.io';
import { addAnnotation } from './annotation';
import type { StandIn } from './http';

/** The chat and annotation sockets. Only people with a valid token are let in. */
export function addSockets(http: HttpServer, standIn: StandIn) {
  const sockets = new Server(http, { cors: { origin: true } });
  sockets.use((socket, next) => {
    const token = String(socket.handshake.auth.token ?? socket.handshake.query.token ?? '');
    const person = standIn.world.personByToken(token);
    socket.data.person = person;
    next(person ? undefined : new Error('unauthorized'));
  });
  addAnnotation(sockets, standIn);
  return sockets;
}
