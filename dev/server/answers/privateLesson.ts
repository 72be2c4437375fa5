/*
 * Lets a teacher offer a private lesson in a chat room and lets the people concerned look the
 * offer up by its lesson id. The offer goes to the other person in the room, and the checks on
 * room, role and times all come before it is made.
 */
import * as api from '@/api';
import { answer, refuse } from '../answer';
import { otherIn, roomOf } from '../world/chats';
import { offerLesson, privateLessonFor } from '../world/privateLessons';
import { MINUTE } from '../world/times';

answer(api.createPrivateLessonSlotV2, ({ world, user, body: { roomId, slot, fee, duration } }) => {
  const room = roomOf(world, user, roomId) ?? refuse(404);
  if (!user.record.teachId) refuse(403);
  // Date.parse gives NaN for unreadable text, and each comparison with NaN is false. The condition
  // below is therefore written as what must hold and then negated, which refuses bad dates too.
  const [start, end] = [slot.startTime, slot.endTime].map(Date.parse);
  // The minute that has just begun still counts.
  if (!(start > Date.now() - MINUTE && end > start && Number(fee) >= 0 && duration > 0)) refuse(422);
  const offer = offerLesson(world, user, otherIn(world, room, user), {
    start_date_time: new Date(start).toISOString(),
    end_date_time: new Date(end).toISOString(),
    fee: Number(fee),
    minutes: duration,
  });
  return { lessonId: offer.lesson_id! };
});

answer(api.getPrivateLessonSlot, ({ world, user, args }) => {
  const offer = world.offers.find(({ lesson_id }) => lesson_id === Number(args.lessonId));
  // Anyone but the host and the invited person gets null, the same answer as for an unknown
  // lesson.
  const isTold = offer && [offer.hostId, offer.forId].includes(user.record.id);
  return { slot: isTold ? privateLessonFor(world, user, offer) : null };
});
