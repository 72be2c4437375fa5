import type { Server } from 'socket.io';
import { boardEvents, type BoardRecord } from '@/utils/board/boardActions';
import type { StandIn } from './http';
import { changeBoard } from './world/boards';
import { hear } from './world/news';

/** The annotation server: the boards of a call's room, and the gifts that are sent there. */
export const addAnnotation = (sockets: Server, standIn: StandIn) =>
  sockets.of('/annotation').on('connection', socket => {
    const { world } = standIn;
    const stay = { roomId: '' };
    world.openBoards.add(stay);
    const stopHearing = hear(world, {
      board: (room, event, data, from) => {
        if (room === stay.roomId && from !== socket.id) socket.emit(event, data);
      },
      end: () => socket.conn.close(),
    });
    socket.on('disconnect', () => {
      stopHearing();
      world.openBoards.delete(stay);
    });

    socket.on('room', (id: string) => {
      stay.roomId = id;
    });
    for (const { event, tell } of boardEvents) {
      socket.on(tell, (data: BoardRecord, answer?: () => void) => {
        changeBoard(world, stay.roomId, event, data, socket.id);
        answer?.();
      });
    }
    const resume = (ids?: string[]) =>
      socket.emit(
        'clientresume',
        world.boardActions.filter(
          ({ room, action_data }) =>
            room === stay.roomId && (!ids || ids.includes(JSON.parse(action_data).subSessionId)),
        ),
      );
    for (const event of ['serverresume', 'serverresumeall', 'serverresumesub']) {
      socket.on(event, (asked: string | string[], answer?: () => void) => {
        resume(Array.isArray(asked) ? asked : undefined);
        answer?.();
      });
    }
    socket.on('pushEvent', (gift: object, answer?: (gift: object) => void) => {
      world.news.emit('board', stay.roomId, 'newEvent', gift, socket.id);
      answer?.(gift);
    });
  });
