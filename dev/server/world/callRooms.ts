import { randomUUID } from 'node:crypto';
import type { CallRoom, JitsiSettings, LessonRoom } from '@/api/lessonSession';
import { peopleOf, type Call } from './calls';
import type { Person } from './people';
import type { World } from './world';

/** Names the room of a lesson's or a meet's call and boards. Those of a chat are named like the chat. */
export const roomIdOf = ({ type, id }: Pick<Call, 'type' | 'id'>) => `${type === 'bs' ? 'lesson' : 'meet'}-${id}`;

/** Who can be in a room. */
export const peopleIn = (world: World, roomId: string): Person[] => {
  const call = world.calls.find(each => roomIdOf(each) === roomId);
  const ids = world.chatRooms.find(({ id }) => id === roomId)?.memberIds ?? [];
  return call ? peopleOf(world, call) : ids.map(id => world.personById(id)!);
};

/** A room with a seat of one's own in its call. */
export function callRoomOf(world: World, roomId: string, origin: string, config: JitsiSettings = {}): CallRoom {
  const jitoken = randomUUID();
  world.seats.set(jitoken, roomId);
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
  world: World,
  roomId: string,
  { record: { id, firstName, lastName, avatarUrl = null } }: Person,
  origin: string,
  config?: JitsiSettings,
): Pick<LessonRoom, keyof CallRoom | 'otherUser'> => ({
  ...callRoomOf(world, roomId, origin, config),
  otherUser: { id, firstName, lastName, avatarUrl },
});
