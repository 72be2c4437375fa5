import type { Server } from 'socket.io';
import type { StandIn } from './http';
import { hostIdIn } from './world/callRooms';
import { noteVisit } from './world/visits';

type Seat = {
  room: string;
  token: string;
  id: string;
  /** The name of somebody who asks to be let in. */
  knocks?: string;
};

/** Whoever loses the connection may be back within this time before the others are told. */
const GRACE = 10_000;

/** Where the browsers of a call find each other and settle how they connect. Its host leads it, else who came first. */
export function addSignalling(sockets: Server, standIn: StandIn) {
  const calls = sockets.of('/conference');
  const welcome = new Set<string>();
  /** Of whom the others were told that they have left. */
  const gone = new Set<string>();
  const seatsIn = async (place: string) =>
    (await calls.in(place).fetchSockets()).map(({ handshake }) => handshake.auth as Seat);

  /** Of a call from a chat nobody is the host. */
  const hostIdFor = ({ token }: Seat) => hostIdIn(standIn.world, standIn.world.seats.get(token)?.roomId ?? '');
  const isHost = (seat: Seat) => {
    const person = standIn.world.seats.get(seat.token)?.session.personId;
    return person !== undefined && person === hostIdFor(seat);
  };

  const refusalOf = async (seat: Seat) => {
    const { room, token, knocks } = seat;
    const { seats, settings } = standIn.world;
    if (seats.get(token)?.roomId.toLowerCase() !== room) return 'NOT_ALLOWED_ERROR';
    if (isHost(seat)) return;
    const present = await seatsIn(room);
    if (settings.calls === 'closed' && !present.some(isHost)) return 'AUTHENTICATION_REQUIRED';
    const isLocked = settings.calls === 'locked' && !welcome.has(token) && present.length > 0;
    return isLocked && knocks === undefined ? 'MEMBERS_ONLY_ERROR' : undefined;
  };
  calls.use(async (socket, next) => {
    const refusal = await refusalOf(socket.handshake.auth as Seat);
    next(refusal ? new Error(refusal) : undefined);
  });

  calls.on('connection', async socket => {
    const seat = socket.handshake.auth as Seat;
    const { room, id, token, knocks } = seat;
    const placeOf = (someone: string) => `${room}/${someone}`;
    const lobby = `${room}?`;
    /** Who leads the call, and those who lead it who asks to be let in. */
    const tellLeaders = async () => {
      const present = await seatsIn(room);
      const leaders = (hostIdFor(seat) ? present.filter(isHost) : present.slice(0, 1)).map(leader => leader.id);
      calls.to(room).emit('leaders', leaders);
      for (const { id: guest, knocks: name } of await seatsIn(lobby))
        leaders.forEach(leader => calls.to(placeOf(leader)).emit('knock', guest, name));
    };
    if (knocks !== undefined) {
      socket.on('disconnect', () => calls.to(room).emit('knock', id));
      await socket.join([lobby, placeOf(id)]);
      return tellLeaders();
    }
    const { world } = standIn;
    const { roomId, session } = world.seats.get(token)!;
    // The app tells when it enters and leaves, but not when it is closed, or back after a long interruption.
    if (welcome.has(token)) noteVisit(world, roomId, session, true);
    welcome.add(token);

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
        gone.add(placeOf(id));
        calls.to(room).emit('left', id);
        await tellLeaders();
        const isBack = (await seatsIn(room)).some(other => world.seats.get(other.token)?.session === session);
        if (!isBack) noteVisit(world, roomId, session, false);
      };
      setTimeout(tell, reason === 'client namespace disconnect' ? 0 : GRACE).unref();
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
      gone.delete(placeOf(id)),
    );
    await tellLeaders();
  });
}
