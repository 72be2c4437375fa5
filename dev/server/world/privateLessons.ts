import type { Period, PrivateLessonSlot } from '@/api/lesson';
import { isKept } from '@/utils/lesson/bookingRules';
import { addOffer, offerFor, type Offer } from './offers';
import type { Person } from './people';
import type { World } from './world';

/** A teacher proposes a lesson to one student, who books it in their chat. `fee` pays for `minutes`. */
export const offerLesson = (
  world: World,
  teacher: Person,
  student: Person,
  { start_date_time, end_date_time, fee, minutes }: Period & { fee: number; minutes: number },
) =>
  addOffer(world, teacher, {
    type: 's',
    forId: student.record.id,
    isSettled: true,
    start_date_time,
    end_date_time,
    start_time: start_date_time,
    end_time: end_date_time,
    recurring_day: null,
    min_duration: minutes,
    amount: fee,
  });

const bookedFrom = (world: World, { id }: Offer) =>
  world.calls.find(({ offerId, status }) => offerId === id && isKept(status));
export const isBooked = (world: World, offer: Offer) => bookedFrom(world, offer) !== undefined;

/** The lesson as the chat shows it to one of the two. */
export function privateLessonFor(world: World, viewer: Person, offer: Offer): PrivateLessonSlot {
  const isOwn = viewer.record.id === offer.hostId;
  const { price, ...slot } = isOwn ? offer : offerFor(world, viewer, offer);
  // The two may have moved it since.
  const { start_date_time, end_date_time } = bookedFrom(world, offer) ?? slot;
  return {
    ...slot,
    start_date_time,
    end_date_time,
    start_time: start_date_time,
    end_time: end_date_time,
    lesson_id: slot.lesson_id!,
    lesson_type_id: slot.lesson_type_id!,
    price: isOwn ? price.fee : price,
    currencyCode: price.currencyCode,
    teacherUserId: slot.hostId,
    isBooked: isBooked(world, offer),
    lesson_deleted_at: slot.deletedAt ?? null,
    slot_deleted_at: slot.deletedAt ?? null,
  };
}

/** Lessons that a teacher has proposed to a student, who can still book them. */
export const proposalsOf = (world: World, { record: teacher }: Person, { record: student }: Person) =>
  world.offers.filter(
    offer =>
      offer.hostId === teacher.id &&
      offer.forId === student.id &&
      !offer.deletedAt &&
      Date.parse(offer.start_date_time) > Date.now() &&
      !isBooked(world, offer),
  );
