import * as lessonApi from '@/api/lesson';
import * as meetApi from '@/api/meet';
import type { BookingStatus, Period } from '@/api/lesson';
import type { Thunk } from '@/store';
import { load, orNull } from '@/actions/request';
import { formatName } from '@/utils/people/names';

/** A proposed time for a lesson or a meet. What is moved there, by the request if there is one, doesn't count. */
export type ClashQuestion = { of: 'lesson' | 'meet'; except?: number; requestId?: number; start: Date; end: Date };

/** What else the user has at that time. */
export type Clash = Period & {
  name: string;
  avatarUrl: string | null;
  status: BookingStatus;
  bookingSlotId?: number;
  meetId?: number;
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

async function ask({ of, except, requestId, start, end }: ClashQuestion) {
  const time = { startDateTime: start, endDateTime: end };
  if (of === 'meet')
    return requestId
      ? meetApi.checkOverlappingMeetViaChangeRequestId({ meetChangeRequestId: requestId, excludeMeetId: except })
      : meetApi.checkOverlappingMeetViaDateTime({ ...time, excludeMeetId: except });
  // The answer for lessons knows no meets.
  const [{ overlappedBookingSlot }, meets] = await Promise.all([
    requestId
      ? lessonApi.checkOverlappingBookingSlotViaChangeRequestId({
          bookingSlotChangeRequestId: requestId,
          excludeBookingSlotId: except,
        })
      : lessonApi.checkOverlappingBookingSlotViaDateTime({ ...time, excludeBookingSlotId: except }),
    meetApi.checkOverlappingMeetViaDateTime(time).catch(orNull),
  ]);
  return { overlappedBookingSlot, overlappedMeet: meets?.overlappedMeet };
}

const ofLesson = (lesson: lessonApi.OverlappedBookingSlot): Clash => ({
  ...lesson,
  bookingSlotId: lesson.id,
  name: formatName(lesson.otherUserFirstName, lesson.otherUserLastName),
  avatarUrl: lesson.otherUserAvatarUrl,
  status: lesson.booking_slot_status_id,
});

const ofMeet = (meet: meetApi.OverlappedMeet): Clash => ({
  ...meet,
  meetId: meet.meet_id,
  name: formatName(meet.hostFirstName, meet.hostLastName),
  avatarUrl: meet.hostAvatarUrl,
  status: meet.meet_booking_status_id || meet.meet_status_id,
});
