import type { Server as HttpServer } from 'node:http';
import { Server } from 'socket.io';
import { addAnnotation } from './annotation';
import { addCalls } from './calls';
import { addChat } from './chat';
import type { StandIn } from './http';

/** The chat server, and the annotation server beside it. */
export function addSockets(http: HttpServer, standIn: StandIn) {
  const sockets = new Server(http, { cors: { origin: true } });
  addChat(sockets, standIn);
  addAnnotation(sockets, standIn);
  addCalls(sockets, standIn);
  return sockets;
}
