import * as api from '@/api/lesson';
import type { Booking, ChosenSlot } from '@/api/lesson';
import { unseen, untilGivenUp } from '@/api/client';
import { createMeetBooking, getParticipantMeetsAndBookingsForCalendar } from '@/api/meet';
import { ERROR } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { meet } from '@/reducers/meet';
import type { Thunk } from '@/store';
import { isKept, statusOf } from '@/utils/lesson/bookingRules';
import { getPrivateLessonStatus } from '@/utils/lesson/lessonTimes';
import { totalOf } from '@/utils/money/fees';
import { open, replace, type SceneParams } from '@/utils/navigation';
import { isNamed } from '@/utils/people/names';
import { day } from '@/utils/time/day';
import { refreshWallet } from '@/actions/wallet/fund';
import { orNull, wait } from '@/actions/request';
import { End, endWith, result, task } from '@/actions/results';
import { neverTwice, type Deed } from '@/actions/tries';
import { getPrivateLessonSlotByLessonId, recordOf } from './cards';
import { refreshMeetLists } from './meetLists';

/** One time of a meet, or any number of lessons. */
type Choice = { selectedSlots: ChosenSlot[]; lessonGoals?: string };

/** Leads to the payment of what was chosen. */
export const payFor =
  ({ selectedSlots, lessonGoals = '' }: Choice, payment: NonNullable<SceneParams<'lessonPaymentScreen'>[0]>): Thunk =>
  dispatch => {
    dispatch(meet.actions.updateNewMeetScheduleBookingState({ prop: 'selectedSlots', value: selectedSlots }));
    dispatch(meet.actions.updateNewMeetScheduleBookingState({ prop: 'lessonGoals', value: lessonGoals }));
    open('lessonPaymentScreen', payment);
  };

type Booked = { bookingSlotId?: number | null; meetId?: number | null };

type Order = Choice & { teacherName: string };

/** What is booked at these times before they are paid. */
export const getBookedBefore = ({ selectedSlots, teacherName }: Order) =>
  unseen(booking(selectedSlots, teacherName).list).catch(orNull);

type Purchase = Order & { before?: ReturnType<typeof getBookedBefore>; onBooked: (booked: Booked) => void };

/** Books and pays in one. The server takes the money from the wallet. */
const pay = ({ selectedSlots, teacherName, before, onBooked }: Purchase, book: () => Promise<Booked>) =>
  task(async dispatch => {
    const [first] = selectedSlots;
    const explain = async (refusal: unknown) => {
      const why = () => dispatch(wait(untilGivenUp(dispatch(whyClosed(first.lessonId))))).catch(orNull);
      const reason = typeof refusal === 'number' && (await why());
      // There is nothing left to pay for.
      if (reason) throw new End(result('alert', labels.bookLesson, reason));
      return endWith(
        labels.bookLesson,
        refusal === ERROR.CONFLICT ? messages.mayBeBooked : messages.bookLessonFail,
      )(refusal);
    };
    const deed = { ...booking(selectedSlots, teacherName), before };
    try {
      const booked = await dispatch(neverTwice(deed, () => dispatch(wait(book())))).catch(explain);
      onBooked(booked);
      return result('success', labels.bookLesson, messages.bookLessonSuccess);
    } finally {
      void dispatch(refreshWallet());
      dispatch(refreshMeetLists());
    }
  });

export const makeNewLessonBookingV3 = (order: Purchase) =>
  pay(order, () => api.bookLessonV3({ slots: order.selectedSlots, lessonGoals: order.lessonGoals ?? '' }));

/** Of a meet one time is booked, of lessons all that are chosen. */
export function makeNewMeetBookingOrLessonBooking(order: Purchase) {
  const [slot] = order.selectedSlots;
  return slot.slotType === 'ms'
    ? pay({ ...order, selectedSlots: [slot] }, () => createMeetBooking({ slot }))
    : makeNewLessonBookingV3(order);
}

// No screen books by the older forms, nor by the one for lessons that cost nothing.

type Referred = { referralOrgId?: number | null };
export function makeNewLessonBooking({ referralOrgId, ...order }: Purchase & Referred) {
  const [{ lessonId, price }] = order.selectedSlots;
  return pay(order, () =>
    api.bookLesson({ lessonId: Number(lessonId), slots: order.selectedSlots, price, referralOrgId }),
  );
}
export const makeNewLessonBookingV2 = ({ referralOrgId, ...order }: Purchase & Referred) =>
  pay(order, () =>
    api.bookLessonV2({ slots: order.selectedSlots, lessonGoals: order.lessonGoals ?? '', referralOrgId }),
  );

/** Leads to the lesson in place of the scene that booked it. */
export const makeFreeNewLessonBooking = (order: Order) =>
  pay(
    { ...order, onBooked: ({ bookingSlotId: id }) => id && replace('studentLessonBookingDetailScreen', { id }) },
    () => api.bookLessonFree({ slots: order.selectedSlots, lessonGoals: order.lessonGoals ?? '' }),
  );

/** Why a lesson that was offered in a chat can't be booked any more. */
const whyClosed =
  (lessonId?: number | null): Thunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const offered = () => recordOf(getState().lesson.privateLessons[lessonId ?? 0]);
    if (!lessonId || !offered()) return;
    await dispatch(getPrivateLessonSlotByLessonId(lessonId));
    const slot = offered();
    const status = slot ? getPrivateLessonStatus(slot, new Date()) : 'deleted';
    return { deleted: messages.lessonTakenBack, expired: messages.thisLessonHasExpired }[status as string];
  };

/** The user's calendar tells whether all of these times are booked with the teacher. The last one stands for them. */
const booking = (times: ChosenSlot[], teacherName: string): Deed<Booked & { id: string }> => ({
  title: labels.bookLesson,
  kind: 'booking',
  which: [teacherName, ...times.map(({ startDateTime }) => startDateTime.toISOString())].join(),
  isUnique: true,
  isPaid: totalOf(times) > 0,
  list: async () => {
    const { bookingSlots } = await getParticipantMeetsAndBookingsForCalendar();
    const isBooked =
      ({ startDateTime, endDateTime }: ChosenSlot) =>
      (booking: Booking) => {
        const status = statusOf(booking);
        return (
          status &&
          isKept(status) &&
          day(booking.start_date_time).isSame(startDateTime) &&
          day(booking.end_date_time).isSame(endDateTime) &&
          isNamed(teacherName, booking.teacherFirstName, booking.teacherLastName)
        );
      };
    const found = times.map(time => bookingSlots.find(isBooked(time)));
    const last = found.at(-1);
    return last && found.every(Boolean)
      ? [{ id: last._id, bookingSlotId: last.booking_slot_id, meetId: last.meet_id }]
      : [];
  },
});
