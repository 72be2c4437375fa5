import type { Amount } from '@/api/fund';
import type { SlotPrice, TimeWindow } from '@/api/lesson';
import type { MeetSlot, OwnSlot } from '@/api/meet';
import { roomWith } from './chats';
import type { Person } from './people';
import { knowEachOther } from './relations';
import { schoolRateOf } from './terms';
import { periodFrom, startOn } from './times';
import { rateFor, toCents } from './wallets';
import type { World } from './world';

/** What a teacher offers: slots of lessons and meet schedules. */
export type Offer = MeetSlot & {
  id: number;
  hostId: number;
  /** Only this student can book it, in the chat. */
  forId?: number;
  /** Only these students can book it, if there are any. */
  invitations: { id: number; personId: number }[];
  /** The most students of a meet. */
  places?: number;
  /** A booking needs no answer by the host. */
  isSettled?: boolean;
  isRecurring?: boolean;
  /** Of a call that starts at once: its id. */
  callId?: number;
  isUnlisted?: boolean;
  deletedAt?: string;
};

/** Days of teachers begin in Melbourne. */
const MIDNIGHT = -11;

/** A window on any day, or on one day of the week, from one hour (UTC) to another, with what its shortest call costs. */
export function newOffer(
  { record: { id: hostId } }: Person,
  {
    id,
    type = 's',
    fee: totalFee,
    from,
    to,
    recurringDay = null,
  }: { id: number; type?: Offer['slot_type']; fee: number; from: number; to: number; recurringDay?: number | null },
): Offer {
  const { start_date_time: start_time, end_date_time: end_time } = periodFrom(startOn(-10, from), (to - from) * 60);
  return {
    ...subjectOf(type, id, id - 10),
    hostId,
    invitations: [],
    places: 6,
    isRecurring: true,
    min_duration: type === 's' ? 45 : 60,
    ...periodFrom(startOn(-10, MIDNIGHT), 180 * 1440),
    start_time,
    end_time,
    recurring_day: recurringDay,
    price: {
      fee: totalFee * 0.9,
      platformFee: totalFee * 0.1,
      gst: 0,
      totalFee,
      currencyCode: 'AUD',
      rate: 1,
    },
  };
}

/** Names an offer as the app does: a lesson ("s") with its slot, or a meet schedule. */
const subjectOf = (type: Offer['slot_type'], id: number, lessonId: number, lessonTypeId = 2) => ({
  id,
  slot_type: type,
  slot_id: type === 's' ? id : null,
  lesson_id: type === 's' ? lessonId : null,
  lesson_type_id: type === 's' ? lessonTypeId : null,
  meet_schedule_id: type === 's' ? null : id,
});

/** The price for students of what a host asks. The platform's share comes on top, but a school's rate holds it already. */
export function priceOf(world: World, host: Person, amount: Amount): SlotPrice {
  const rate = schoolRateOf(world, host);
  const fee = toCents(rate ? rate.received : amount);
  const totalFee = rate ? toCents(rate.paid) : Math.round((fee * 10) / 9);
  return {
    fee: fee / 100,
    platformFee: (totalFee - fee) / 100,
    gst: 0,
    totalFee: totalFee / 100,
    currencyCode: host.wallet.currency,
    rate: 1,
  };
}

export function addOffer(
  world: World,
  host: Person,
  {
    type,
    lessonTypeId,
    amount,
    invited = [],
    ...more
  }: TimeWindow &
    Pick<Offer, 'min_duration' | 'forId' | 'places' | 'isSettled' | 'isRecurring' | 'callId'> & {
      type: Offer['slot_type'];
      lessonTypeId?: number;
      amount: Amount;
      invited?: Person[];
    },
) {
  const offer: Offer = {
    ...subjectOf(type, world.newId(), world.newId(), lessonTypeId),
    ...more,
    hostId: host.record.id,
    price: priceOf(world, host, amount),
    invitations: invited.map(({ record }) => ({ id: world.newId(), personId: record.id })),
  };
  world.offers.push(offer);
  return offer;
}

/** What a host offers. A school that sets the price does so for older offers, too. */
export function offersOf(world: World, host: Person) {
  const offers = world.offers.filter(({ hostId, deletedAt }) => hostId === host.record.id && !deletedAt);
  const rate = schoolRateOf(world, host);
  if (rate)
    for (const offer of offers)
      Object.assign(offer, { min_duration: rate.minutes, price: priceOf(world, host, rate.received) });
  return offers;
}

/** What is offered to more than one student's chat. */
export const openOffersOf = (world: World, host: Person) =>
  offersOf(world, host).filter(({ forId, isUnlisted }) => !forId && !isUnlisted);

export const canBook = ({ record: { id } }: Person, { forId = id, invitations, deletedAt, callId, end_time }: Offer) =>
  !deletedAt &&
  !(callId && Date.parse(end_time) < Date.now()) &&
  forId === id &&
  (!invitations.length || invitations.some(({ personId }) => personId === id));

/** How many hours ahead somebody books. A host waits for those who are known or invited, or whose request was accepted. */
export function noticeFor(world: World, student: Person, host: Person) {
  const isAwaited =
    knowEachOther(world, host, student) ||
    offersOf(world, host).some(({ invitations }) =>
      invitations.some(({ personId }) => personId === student.record.id),
    ) ||
    world.lessonRequests.some(
      ({ status, studentId, teacherId }) =>
        status === 2 && studentId === student.record.id && teacherId === host.record.id,
    );
  return isAwaited ? 0 : 24;
}

/** The offer with its price in the currency of who asks. */
export function offerFor(world: World, person: Person, offer: Offer): Offer {
  const { fee, platformFee, totalFee, currencyCode, ...price } = offer.price;
  const rate = rateFor(world, person, currencyCode);
  return {
    ...offer,
    price: {
      ...price,
      fee: fee * rate,
      platformFee: platformFee * rate,
      totalFee: totalFee * rate,
      currencyCode: person.wallet.currency,
      rate,
      oriFee: fee,
      fromCurrencyCode: currencyCode,
    },
  };
}

/** The only student who can book it. */
export const studentOf = (world: World, { forId, invitations: [first, second] }: Offer) =>
  world.personById(forId ?? (second ? 0 : (first?.personId ?? 0)));

/** An offer as its host sees it in the own calendar. */
export function ownSlotOf(world: World, host: Person, offer: Offer): OwnSlot {
  const student = studentOf(world, offer);
  return {
    ...offer,
    name: '',
    ...(student && {
      crid: roomWith(world, host, student).id,
      studentFirstName: student.record.firstName,
      studentLastName: student.record.lastName,
      studentAvatarUrl: student.record.avatarUrl ?? null,
    }),
  };
}
