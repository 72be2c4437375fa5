import type { UpcomingBooking } from '@/api/lesson';
import { entryOf, isComing, type Call } from './calls';
import { canBook, studentOf, type Offer } from './offers';
import type { Person } from './people';
import { isAdded } from './relations';
import type { World } from './world';

/** Lessons and meets that begin as soon as their teacher creates them. A lesson has a call once somebody has booked it. */

export const callFrom = (world: World, { callId }: Offer) => world.calls.find(({ id }) => id === callId);

/** What a teacher has begun and not ended yet. */
export const openNow = (world: World, host: Person, type: Offer['slot_type']) =>
  world.offers.find(offer => {
    if (!offer.callId || offer.hostId !== host.record.id || offer.slot_type !== type || offer.deletedAt) return false;
    const call = callFrom(world, offer);
    return call ? isComing(call, host) : Date.parse(offer.end_time) > Date.now();
  });

/** A lesson that nobody has booked, among those that were. */
export function unbookedEntry(world: World, { id, callId, hostId, ...offer }: Offer): UpcomingBooking {
  const [{ record: teacher }, student] = [
    world.personById(hostId)!,
    studentOf(world, { ...offer, id, hostId })?.record,
  ];
  return {
    id,
    _id: `now${id}`,
    type: 'bs',
    lesson_id: offer.lesson_id,
    slot_id: offer.slot_id,
    lesson_type_id: offer.lesson_type_id,
    start_date_time: offer.start_time,
    end_date_time: offer.end_time,
    teach_profile_id: teacher.teachId,
    teacherFirstName: teacher.firstName,
    teacherLastName: teacher.lastName,
    teacherAvatarUrl: teacher.avatarUrl ?? null,
    studentFirstName: student?.firstName,
    studentLastName: student?.lastName,
    studentAvatarUrl: student?.avatarUrl,
  };
}

const isFree = (call: Call | undefined, { record: { id } }: Person) =>
  !call?.seats.some(({ personId, status }) => personId === id && ['RQ', 'CF', 'IP'].includes(status));

/** What a student can join now: invitations, and what their teachers have opened for everybody. */
export const joinableFor = (world: World, student: Person): UpcomingBooking[] =>
  world.people.flatMap(host =>
    (['s', 'ms'] as const).flatMap(type => {
      const offer = openNow(world, host, type);
      if (!offer || !canBook(student, offer) || !(offer.invitations.length || isAdded(world, student, host))) return [];
      const call = callFrom(world, offer);
      if (!isFree(call, student) || (type === 's' && call)) return [];
      return call ? { ...entryOf(world, call, student), isImmediate: true } : unbookedEntry(world, offer);
    }),
  );
