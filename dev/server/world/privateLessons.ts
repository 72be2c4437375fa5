import type { Period, PrivateLessonSlot } from '@/api/lesson';
import { takesTime } from '@/utils/lesson/bookingRules';
import { offerFor, type Offer } from './calls';
import type { Person } from './people';
import type { World } from './world';

/** A teacher proposes a lesson to one student, who books it in their chat. `fee` pays for `minutes`. */
export function offerLesson(
  world: World,
  { record: teacher, wallet }: Person,
  { record: student }: Person,
  { start_date_time, end_date_time, fee, minutes }: Period & { fee: number; minutes: number },
) {
  const id = world.newId();
  const offer: Offer = {
    id,
    slot_type: 's',
    slot_id: id,
    meet_schedule_id: null,
    lesson_id: world.newId(),
    lesson_type_id: 2,
    hostId: teacher.id,
    forId: student.id,
    start_date_time,
    end_date_time,
    start_time: start_date_time,
    end_time: end_date_time,
    recurring_day: null,
    min_duration: minutes,
    price: { fee, platformFee: fee / 9, gst: 0, totalFee: (fee * 10) / 9, currencyCode: wallet.currency, rate: 1 },
  };
  world.offers.push(offer);
  return offer;
}

export const isBooked = (world: World, { id }: Offer) =>
  world.calls.some(({ offerId, status }) => offerId === id && takesTime(status));

/** The lesson as the chat shows it to one of the two. */
export function privateLessonFor(world: World, viewer: Person, offer: Offer): PrivateLessonSlot {
  const isOwn = viewer.record.id === offer.hostId;
  const { price, ...slot } = isOwn ? offer : offerFor(world, viewer, offer);
  return {
    ...slot,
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
