import * as api from '@/api';
import { answer, refuse } from '../answer';
import { lessonRoomOf } from '../world/callRooms';
import { otherIn, roomFor, roomOf, roomsOf, roomWith } from '../world/chats';
import { isStaff } from '../world/people';

answer(api.getChatRoomList, ({ world, user, lang }) => ({
  chatRooms: roomsOf(world, user).map(room => roomFor(world, room, user, lang)),
}));

/** Staff may write to anybody else. */
answer(api.getAdminChat, ({ world, user, args, lang }) => {
  const other = isStaff(user) ? world.personById(Number(args.uid)) : refuse(403);
  if (!other || other === user) refuse(404);
  return { chatRoom: roomFor(world, roomWith(world, user, other), user, lang) };
});

answer(api.deleteOwnChat, ({ world, user, body }) => {
  const room = roomOf(world, user, body.roomId) ?? refuse(404);
  room.messages = room.messages.filter(({ personId }) => personId !== user.record.id);
  return {};
});

/** Calls and boards of a chat take place in a room that is named like the chat's own. */
answer(api.getVideoCallChatRoomId, request => {
  const { world, user, args } = request;
  const room = roomOf(world, user, args.crrid) ?? refuse(404);
  const now = new Date().toISOString();
  return {
    lessonSession: {
      ...lessonRoomOf(request, room.id, otherIn(world, room, user)),
      id: 0,
      booking_slot_id: null,
      start_date_time: now,
      end_date_time: now,
    },
  };
});
