import type { Server } from 'socket.io';
import { boardEvents, type BoardRecord } from '@/utils/board/boardActions';
import type { StandIn } from './http';

/** The annotation server. It stores what is done to the boards of a room before it passes it on to the others there. */
export const addAnnotation = (sockets: Server, standIn: StandIn) =>
  sockets.of('/annotation').on('connection', socket => {
    let room = '';
    socket.on('room', (id: string) => {
      room = id;
      void socket.join(id);
    });
    boardEvents.forEach(({ tell, told }, place) =>
      socket.on(tell, (data: BoardRecord, answer?: () => void) => {
        standIn.world.boardActions.push({
          room,
          action: place + 1,
          action_data: JSON.stringify(data),
          order: Number.parseInt(data.subSessionId ?? '', 10) || null,
        });
        socket.to(room).emit(told, data);
        answer?.();
      }),
    );
    const resume = (ids?: string[]) =>
      socket.emit(
        'clientresume',
        standIn.world.boardActions.filter(
          stored => stored.room === room && (!ids || ids.includes(JSON.parse(stored.action_data).subSessionId)),
        ),
      );
    for (const event of ['serverresume', 'serverresumeall', 'serverresumesub']) {
      socket.on(event, (asked: string | string[], answer?: () => void) => {
        resume(Array.isArray(asked) ? asked : undefined);
        answer?.();
      });
    }
    socket.on('pushEvent', (gift: unknown, answer?: (gift: unknown) => void) => {
      socket.to(room).emit('newEvent', gift);
      answer?.(gift);
    });
  });
