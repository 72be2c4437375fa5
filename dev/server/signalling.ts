import type { Server } from 'socket.io';
import type { StandIn } from './http';

type Seat = { room: string; token: string; id: string };

/** Whoever loses the connection may be back within this time before the others are told. */
const GRACE = 10_000;

/** Where the browsers of a call find each other and settle how they connect. */
export function addSignalling(sockets: Server, standIn: StandIn) {
  const calls = sockets.of('/conference');
  const isAllowed = ({ room, token }: Seat) => standIn.world.seats.get(token)?.toLowerCase() === room;
  calls.use((socket, next) =>
    next(isAllowed(socket.handshake.auth as Seat) ? undefined : new Error('AUTHENTICATION_REQUIRED')),
  );

  calls.on('connection', async socket => {
    const { room, id } = socket.handshake.auth as Seat;
    const placeOf = (someone: string) => `${room}/${someone}`;
    const idsIn = async (place: string) =>
      new Set((await calls.in(place).fetchSockets()).map(({ handshake }) => (handshake.auth as Seat).id));

    socket.on('tell', (message, to?: string) => socket.to(to ? placeOf(to) : room).emit('told', id, message));
    socket.on('disconnect', reason => {
      const tell = async () => {
        if (!(await idsIn(placeOf(id))).size) calls.to(room).emit('left', id);
      };
      setTimeout(tell, reason === 'client namespace disconnect' ? 0 : GRACE);
    });
    const present = await idsIn(room);
    present.delete(id);
    await socket.join([room, placeOf(id)]);
    socket.emit('present', [...present]);
  });
}
