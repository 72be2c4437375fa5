import * as lessonApi from '@/api/lesson';
import * as meetApi from '@/api/meet';
import type { BookingStatus, NewTime, Period, Person } from '@/api/lesson';
import type { Thunk } from '@/store';
import { load, orNull } from '@/actions/request';

/** A proposed time for a lesson or a meet. What is moved there, by the request if there is one, doesn't count. */
export type ClashQuestion = { of: 'lesson' | 'meet'; except?: number; requestId?: number; start: Date; end: Date };

/** What else the user has at that time, and with whom. */
export type Clash = Period & {
  people: Person[];
  status: BookingStatus;
  booking_slot_id?: number;
  meet_id?: number;
};

/** Gives null when there is nothing, and undefined when nobody knows. */
export const findClash =
  (question: ClashQuestion): Thunk<Promise<Clash | null | undefined>> =>
  async dispatch => {
    let clash: Clash | null | undefined;
    await dispatch(
      load(async () => {
        const { overlappedBookingSlot, overlappedMeet } = await ask(question);
        clash = overlappedBookingSlot
          ? ofLesson(overlappedBookingSlot)
          : overlappedMeet
            ? ofMeet(overlappedMeet)
            : null;
      }),
    );
    return clash;
  };

type LessonQuestion = { excludeBookingSlotId?: number } & (NewTime | { bookingSlotChangeRequestId: number });
/** Which lesson of the user lies at that time, or at the one that a request proposes. */
export const checkOverlappingBookingSlot = (question: LessonQuestion) =>
  'bookingSlotChangeRequestId' in question
    ? lessonApi.checkOverlappingBookingSlotViaChangeRequestId(question)
    : lessonApi.checkOverlappingBookingSlotViaDateTime(question);

type MeetQuestion = { excludeMeetId?: number } & (NewTime | { meetChangeRequestId: number });
/** The same for a meet, with the lessons and the meets of that time. */
export const checkOverlappingMeet = (question: MeetQuestion) =>
  'meetChangeRequestId' in question
    ? meetApi.checkOverlappingMeetViaChangeRequestId(question)
    : meetApi.checkOverlappingMeetViaDateTime(question);

async function ask({ of, except, requestId, start, end }: ClashQuestion) {
  const time = { startDateTime: start, endDateTime: end };
  if (of === 'meet')
    return checkOverlappingMeet({ ...(requestId ? { meetChangeRequestId: requestId } : time), excludeMeetId: except });
  // The answer for lessons knows no meets.
  const [{ overlappedBookingSlot }, meets] = await Promise.all([
    checkOverlappingBookingSlot({
      ...(requestId ? { bookingSlotChangeRequestId: requestId } : time),
      excludeBookingSlotId: except,
    }),
    checkOverlappingMeet(time).catch(orNull),
  ]);
  return { overlappedBookingSlot, overlappedMeet: meets?.overlappedMeet };
}

const ofLesson = ({
  id,
  otherUserFirstName: firstName,
  otherUserLastName: lastName,
  otherUserAvatarUrl: avatarUrl,
  booking_slot_status_id: status,
  ...times
}: lessonApi.OverlappedBookingSlot): Clash => ({
  ...times,
  booking_slot_id: id,
  people: [{ firstName, lastName, avatarUrl }],
  status,
});

const ofMeet = ({
  hostFirstName: firstName,
  hostLastName: lastName,
  hostAvatarUrl: avatarUrl,
  meet_booking_status_id,
  meet_status_id,
  ...meet
}: meetApi.OverlappedMeet): Clash => ({
  ...meet,
  people: [{ firstName, lastName, avatarUrl }],
  status: meet_booking_status_id || meet_status_id,
});
