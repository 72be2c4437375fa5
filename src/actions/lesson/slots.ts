import { getLessonsByTeachProfileId, type ChosenSlot, type LessonRequest } from '@/api/lesson';
import { getMeetSchedulesForBooking } from '@/api/meet';
import { meet } from '@/reducers/meet';
import type { Thunk } from '@/store';
import { lengthIn, openTimes, toChosen } from '@/utils/lesson/freeTimes';
import { endOf } from '@/utils/lesson/lessonPlan';
import { day } from '@/utils/time/day';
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

/** The time that a student has asked for, if it can be booked. */
export const findRequestedSlot =
  (hostUserId: number, { start_date_time, end_date_time }: LessonRequest): Thunk<Promise<ChosenSlot | undefined>> =>
  async (dispatch, getState) => {
    const minutes = day(end_date_time).diff(start_date_time, 'minute');
    if (!(await dispatch(getMeetSchedulesForBookingByHostUserId({ hostUserId })))) return;
    const free = openTimes(getState().meet.newMeetBooking, new Date(), []).find(({ start }) =>
      day(start_date_time).isSame(start),
    );
    return free && toChosen({ ...free, end: endOf({ ...free, minutes: lengthIn(free, minutes) }) });
  };

/** The lessons of a teacher, as they are described. */
export const getLessonListByTeachProfileId = (teacher: { teachProfileId: number; referralOrgId?: number | null }) =>
  getLessonsByTeachProfileId(teacher);
