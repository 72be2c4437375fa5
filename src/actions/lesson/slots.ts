import { getMeetSchedulesForBooking } from '@/api/meet';
import { meet } from '@/reducers/meet';
import { loader } from '@/actions/request';

export const { resetNewMeetScheduleBookingState } = meet.actions;

const offers = loader();
/** What can be booked with a teacher. `freeTimes` makes a calendar of it. */
export const getMeetSchedulesForBookingByHostUserId = ({ hostUserId }: { hostUserId: number }) =>
  offers(
    () => getMeetSchedulesForBooking({ hostUserId }),
    ({ slots, unavailableSlots, bookingMinimumBufferInHr, minimumLessonDuration }, dispatch, getState) => {
      const found = { hostUserId, slots, unavailableSlots, bookingMinimumBufferInHr, minimumLessonDuration };
      dispatch(
        meet.actions.updateMeetState({
          prop: 'newMeetBooking',
          value: { ...getState().meet.newMeetBooking, ...found },
        }),
      );
    },
  );
