import * as api from '@/api';
import type { NewTime } from '@/api/lesson';
import { answer, refuse } from '../answer';
import type { Json } from '../arrival';
import type { Call } from '../world/calls';
import { answerWish, askForTime, canAnswer, canMove, clashesOf, lessonWishOf, meetWishOf } from '../world/timeWishes';
import { callOf, meetBy, type Asker } from './booking';

/** Lessons and meets are asked alike; only what names them differs. */
function ask(request: Asker, call: Call, { startDateTime, endDateTime, details }: Json<NewTime> & { details: string }) {
  const [start, end] = [startDateTime, endDateTime].map(date => new Date(date));
  if (!canMove(call) || !(start.getTime() > Date.now()) || end <= start) refuse(422);
  askForTime(request.world, call, request.user, {
    start_date_time: start.toISOString(),
    end_date_time: end.toISOString(),
    notes: details,
  });
  return {};
}

function wishOf(request: Asker, type: Call['type'], id: unknown) {
  const isIt = (wish: Call['timeWishes'][number]) => wish.id === Number(id);
  const call = callOf(request, type, ({ timeWishes }) => timeWishes.some(isIt));
  return { call, wish: call.timeWishes.find(isIt)! };
}

function settle(request: Asker & { body: { status: number } }, type: Call['type'], id: unknown) {
  const { call, wish } = wishOf(request, type, id);
  if (!canAnswer(call, wish, request.user)) refuse(403);
  if (request.body.status === 2 && Date.parse(wish.start_date_time) < Date.now()) refuse(422);
  answerWish(request.world, call, wish, request.body.status as 2 | 3, request.user);
  return {};
}

function withdraw(request: Asker, type: Call['type'], id: unknown) {
  const { call, wish } = wishOf(request, type, id);
  if (wish.personId !== request.user.record.id || wish.status !== 1) refuse(403);
  call.timeWishes.splice(call.timeWishes.indexOf(wish), 1);
  return {};
}

const lessonOf = (request: Asker, lessonId: unknown) => callOf(request, 'bs', ({ id }) => id === Number(lessonId));
answer(api.createBookingSlotChangeRequest, request => ask(request, lessonOf(request, request.body.bsid), request.body));
answer(api.getBookingSlotChangeRequests, request => {
  const lesson = lessonOf(request, request.args.bsid);
  return { bookingSlotChangeRequests: lesson.timeWishes.map(wish => lessonWishOf(lesson, wish)) };
});
answer(api.acceptBookingSlotChangeRequest, request => settle(request, 'bs', request.args.bookingSlotChangeRequestId));
answer(api.deleteBookingSlotChangeRequest, request => withdraw(request, 'bs', request.args.bookingSlotChangeRequestId));

answer(api.createMeetChangeRequest, request => ask(request, meetBy(request, request.body.mid), request.body));
answer(api.getMeetChangeRequests, request => {
  const meet = meetBy(request, request.args.mid);
  return { meetChangeRequests: meet.timeWishes.map(wish => meetWishOf(request.world, meet, wish)) };
});
answer(api.acceptMeetChangeRequest, request => settle(request, 'm', request.args.meetChangeRequestId));
answer(api.deleteMeetChangeRequest, request => withdraw(request, 'm', request.args.meetChangeRequestId));

type Checked = { start?: string; end?: string; bscrid?: number; mcrid?: number; exbsid?: unknown; exmid?: unknown };

/** A time is told by itself or by the wish for it. Both ways come by one path. */
function clashesAt(request: Asker, type: Call['type'], { start, end, bscrid, mcrid, exbsid, exmid }: Checked) {
  const wishId = bscrid ?? mcrid;
  const period = wishId
    ? wishOf(request, type, wishId).wish
    : { start_date_time: start ?? refuse(422), end_date_time: end ?? refuse(422) };
  const except = request.world.calls.find(call => call.type === type && call.id === Number(exbsid ?? exmid));
  return clashesOf(request.world, request.user, period, except);
}
answer(api.checkOverlappingBookingSlotViaDateTime, request => clashesAt(request, 'bs', request.body));
answer(api.checkOverlappingMeetViaDateTime, request => clashesAt(request, 'm', request.body));
