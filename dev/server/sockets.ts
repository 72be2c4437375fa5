import type { Server as HttpServer } from 'node:http';
import { Server } from 'socket.io';
import { addAnnotation } from './annotation';
import { addSignalling } from './signalling';
import { addChat } from './chat';
import type { StandIn } from './http';

/** The chat server, and the annotation server beside it. */
export function addSockets(http: HttpServer, standIn: StandIn) {
  const sockets = new Server(http, { cors: { origin: true } });
  addChat(sockets, standIn);
  addAnnotation(sockets, standIn);
  addSignalling(sockets, standIn);
  return sockets;
}
