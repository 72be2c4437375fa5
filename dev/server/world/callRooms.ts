import { randomUUID } from 'node:crypto';
import type { CallRoom, JitsiSettings, LessonRoom } from '@/api/lessonSession';
import { peopleOf, type Call } from './calls';
import type { Person } from './people';
import type { World } from './world';

/** Names the room of a lesson's or a meet's call and boards. Those of a chat are named like the chat. */
export const roomIdOf = ({ type, id }: Pick<Call, 'type' | 'id'>) => `${type === 'bs' ? 'lesson' : 'meet'}-${id}`;

/** Whose lesson or meet takes place in a room. Calls from chats have no host. */
export const hostIdIn = (world: World, roomId: string) =>
  (
    world.calls.find(call => roomIdOf(call) === roomId) ??
    world.offers.find(({ callId }) => callId && roomIdOf({ type: 'bs', id: callId }) === roomId)
  )?.hostId;

/** Who can be in a room. */
export const peopleIn = (world: World, roomId: string): Person[] => {
  const call = world.calls.find(each => roomIdOf(each) === roomId);
  const ids = world.chatRooms.find(({ id }) => id === roomId)?.memberIds ?? [];
  return call ? peopleOf(world, call) : ids.map(id => world.personById(id)!);
};

/** Who asks for a room, and from which device. */
type Guest = { world: World; token: string; origin: string };

/** A room with a seat of one's own in its call. */
export function callRoomOf({ world, token, origin }: Guest, roomId: string, config: JitsiSettings = {}): CallRoom {
  const jitoken = randomUUID();
  world.seats.set(jitoken, { roomId, session: world.sessionOf(token)! });
  return {
    room_id: roomId,
    jitsi_server_url: `${origin}/conference/`,
    jitsi_config_param_string: `#${new URLSearchParams(Object.entries(config).map(([name, value]) => [`config.${name}`, String(value)]))}`,
    jitoken,
    annot_server_url: `${origin}/annotation`,
    color_palette: ['#000000', '#C3262F', '#447AD0', '#4E7D3A', '#A8701A'].map(color => ({ color })),
    maxSmartboardTab: 20,
  };
}

/** The room of a call of two, as one of them gets it. */
export const lessonRoomOf = (
  guest: Guest,
  roomId: string,
  { record: { id, firstName, lastName, avatarUrl = null } }: Person,
  config?: JitsiSettings,
): Pick<LessonRoom, keyof CallRoom | 'otherUser'> => ({
  ...callRoomOf(guest, roomId, config),
  otherUser: { id, firstName, lastName, avatarUrl },
});
