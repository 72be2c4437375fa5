import type { Server } from 'socket.io';
import type { StandIn } from './http';

type Seat = {
  room: string;
  token: string;
  id: string;
  /** The name of somebody who asks to be let in. */
  knocks?: string;
};

/** Whoever loses the connection may be back within this time before the others are told. */
const GRACE = 10_000;

/** Where the browsers of a call find each other and settle how they connect. Who came first leads it. */
export function addSignalling(sockets: Server, standIn: StandIn) {
  const calls = sockets.of('/conference');
  const welcome = new Set<string>();
  const seatsIn = async (place: string) =>
    (await calls.in(place).fetchSockets()).map(({ handshake }) => handshake.auth as Seat);

  const refusalOf = async ({ room, token, knocks }: Seat) => {
    const { seats, settings } = standIn.world;
    if (seats.get(token)?.toLowerCase() !== room) return 'NOT_ALLOWED_ERROR';
    if (settings.calls === 'closed') return 'AUTHENTICATION_REQUIRED';
    const isLocked = settings.calls === 'locked' && !welcome.has(token) && (await seatsIn(room)).length > 0;
    return isLocked && knocks === undefined ? 'MEMBERS_ONLY_ERROR' : undefined;
  };
  calls.use(async (socket, next) => {
    const refusal = await refusalOf(socket.handshake.auth as Seat);
    next(refusal ? new Error(refusal) : undefined);
  });

  calls.on('connection', async socket => {
    const { room, id, token, knocks } = socket.handshake.auth as Seat;
    const placeOf = (someone: string) => `${room}/${someone}`;
    if (knocks !== undefined) {
      calls.to(room).emit('knock', id, knocks);
      socket.on('disconnect', () => calls.to(room).emit('knock', id));
      return socket.join(placeOf(id));
    }
    welcome.add(token);
    const tellLeader = async () => calls.to(room).emit('leader', (await seatsIn(room))[0]?.id);

    socket.on('tell', (message, to?: string) => {
      if (message.self) socket.data.self = message.self;
      socket.to(to ? placeOf(to) : room).emit('told', id, message);
    });
    socket.on('answer', async (someone: string, isWelcome: boolean) => {
      if (isWelcome) (await seatsIn(placeOf(someone))).forEach(seat => welcome.add(seat.token));
      calls.to(placeOf(someone)).emit('answered', isWelcome);
    });
    socket.on('disconnect', reason => {
      const tell = async () => {
        if ((await seatsIn(placeOf(id))).length) return;
        calls.to(room).emit('left', id);
        await tellLeader();
      };
      setTimeout(tell, reason === 'client namespace disconnect' ? 0 : GRACE);
    });
    // Somebody whose connection was lost may be in it twice.
    const present = new Map(
      (await calls.in(room).fetchSockets()).map(({ handshake, data }) => [(handshake.auth as Seat).id, data.self]),
    );
    present.delete(id);
    await socket.join([room, placeOf(id)]);
    socket.emit(
      'present',
      [...present].map(([someone, self]) => ({ id: someone, self })),
    );
    await tellLeader();
  });
}
