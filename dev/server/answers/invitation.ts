import * as api from '@/api';
import { getFirstAvailableSlot } from '@/utils/lesson/firstAvailableSlot';
import { isWithinOneDay } from '@/utils/lesson/lessonTimes';
import { isStudent } from '@/utils/people/roles';
import { answer, refuse, type Request } from '../answer';
import { callsOf, isComing } from '../world/calls';
import { callsBeside, isClosedTo } from './booking';
import { canBook, offerFor, type Offer } from '../world/offers';
import { offerByCode } from '../world/invitations';
import { meetOf } from '../world/meets';

/** What somebody finds behind a link: the own offer, the place already booked, or what can be booked. */
function find({ world, user }: Pick<Request, 'world' | 'user'>, offer: Offer) {
  const isOwn = offer.hostId === user.record.id;
  if (!isOwn && (Number(user.record.basic) || !isStudent(user.record.vmxRole))) refuse(303);
  const { firstName, lastName, avatarUrl = null } = world.personById(offer.hostId)!.record;
  return {
    isOwn,
    host: { firstName, lastName, avatarUrl },
    booked: callsOf(world, user).findLast(call => call.offerId === offer.id && isComing(call, user)),
    offer: offerFor(world, user, offer),
  };
}

/** A lesson at one time only is gone once somebody has booked all of it, or when it began at once and is over. */
const isGone = ({ world, user }: Pick<Request, 'world' | 'user'>, offer: Offer) =>
  !canBook(user, offer) ||
  (isWithinOneDay({ start: offer.start_date_time, end: offer.end_date_time }) &&
    callsBeside(world, offer).some(
      ({ start_date_time, end_date_time }) =>
        Date.parse(start_date_time) <= Date.parse(offer.start_time) &&
        Date.parse(offer.end_time) <= Date.parse(end_date_time),
    ));

answer(api.getSlotsByHashedLessonId, request => {
  const offered = offerByCode(request.world, 's', request.args.hashedLessonId) ?? refuse(404);
  const { isOwn, host, booked, offer } = find(request, offered);
  const lesson = { id: offer.lesson_id!, lesson_type_id: offer.lesson_type_id! };
  return {
    bookingMinimumBufferInHr: 24,
    minimumLessonDuration: 30,
    lessonPackageTypes: [],
    teachProfile: host,
    ...(isOwn
      ? { creator: true, lesson }
      : booked
        ? { bookingSlot: { id: booked.id, booking_slot_status_id: booked.status } }
        : !isGone(request, offered) && {
            slot: { ...offer, id: offer.id, lesson_id: lesson.id, lesson_type_id: lesson.lesson_type_id },
          }),
  };
});

/** When a meet has a place for the user next, as a window that opens once. */
function nextTime({ world, user }: Request, offer: Offer) {
  const taken = callsBeside(world, offer).filter(call => call.offerId !== offer.id || isClosedTo(world, user, call));
  const next = getFirstAvailableSlot(offer, { mayHaveBegun: true, taken }, new Date());
  if (!next) return null;
  const [start, end] = [next.startTime.toISOString(), next.endTime.toISOString()];
  return { start_date_time: start, end_date_time: end, start_time: start, end_time: end, recurring_day: null };
}

/** Asked by the code of a link, or by the id of a meet. */
answer(api.getInvitedMeetDetail, request => {
  const { world, user, origin, args } = request;
  const named = world.calls.find(({ type, id }) => type === 'm' && id === Number(args.m));
  const offerId = named?.offerId ?? offerByCode(world, 'ms', args.u ?? '')?.id;
  const offered = world.offers.find(({ id }) => id === offerId) ?? refuse(404);
  const { isOwn, host, booked, offer } = find(request, offered);
  if (isOwn) return { isCreator: true, meetId: named?.id, meetScheduleId: offer.id, creatorProfile: null };
  if (!booked && !canBook(user, offered)) refuse(404);
  const next = nextTime(request, offered);
  return {
    creatorProfile: host,
    ...(booked
      ? { meet: meetOf(world, booked, user, origin) }
      : next && { meetSchedule: { ...offer, ...next, meet_schedule_id: offer.id, is_recurring: true } }),
  };
});
