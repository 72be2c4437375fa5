import * as api from '@/api';
import { answer, refuse, type Request } from '../answer';
import { lessonRoomOf } from '../world/callRooms';
import { otherIn, roomFor, roomsOf, roomWith } from '../world/chats';
import { isStaff } from '../world/people';

const roomOf = ({ world, user }: Pick<Request, 'world' | 'user'>, roomId: string) =>
  roomsOf(world, user).find(({ id }) => id === roomId) ?? refuse(404);

answer(api.getChatRoomList, ({ world, user, lang }) => ({
  chatRooms: roomsOf(world, user).map(room => roomFor(world, room, user, lang)),
}));

/** Staff may write to anybody else. */
answer(api.getAdminChat, ({ world, user, args, lang }) => {
  const other = isStaff(user) ? world.personById(Number(args.uid)) : refuse(403);
  if (!other || other === user) refuse(404);
  return { chatRoom: roomFor(world, roomWith(world, user, other), user, lang) };
});

answer(api.deleteOwnChat, request => {
  const room = roomOf(request, request.body.roomId);
  room.messages = room.messages.filter(({ personId }) => personId !== request.user.record.id);
  return {};
});

/** Calls and boards of a chat take place in a room that is named like the chat's own. */
answer(api.getVideoCallChatRoomId, request => {
  const room = roomOf(request, request.args.crrid);
  const now = new Date().toISOString();
  return {
    lessonSession: {
      ...lessonRoomOf(room.id, otherIn(request.world, room, request.user), request.origin),
      id: 0,
      booking_slot_id: null,
      start_date_time: now,
      end_date_time: now,
    },
  };
});
