import {
  getLessonsByTeachProfileId,
  getSlotsByLessonId,
  getSlotsByTeachProfileIdV2,
  type ChosenSlot,
  type LessonRequest,
  type LessonSlot,
} from '@/api/lesson';
import { getMeetSchedulesForBooking } from '@/api/meet';
import { meet } from '@/reducers/meet';
import type { State, Thunk } from '@/store';
import { besideMeets, lengthIn, minutesOf, openTimes, toChosen } from '@/utils/lesson/freeTimes';
import { endOf } from '@/utils/lesson/lessonPlan';
import { byDay } from '@/utils/lesson/timetable';
import { day } from '@/utils/time/day';
import { loader, request } from '@/actions/request';

export const { resetNewMeetScheduleBookingState } = meet.actions;

type NewBooking = State['meet']['newMeetBooking'];
const keep =
  (found: Partial<NewBooking>): Thunk =>
  (dispatch, getState) =>
    dispatch(
      meet.actions.updateMeetState({ prop: 'newMeetBooking', value: { ...getState().meet.newMeetBooking, ...found } }),
    );

const offers = loader();
/** What can be booked with a teacher. `freeTimes` makes a calendar of it. */
export const getMeetSchedulesForBookingByHostUserId = ({ hostUserId }: { hostUserId: number }) =>
  offers(
    () => getMeetSchedulesForBooking({ hostUserId }),
    ({ slots, unavailableSlots, bookingMinimumBufferInHr, minimumLessonDuration }, dispatch) =>
      dispatch(keep({ hostUserId, slots, unavailableSlots, bookingMinimumBufferInHr, minimumLessonDuration })),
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

// No screen needs what follows: calendars have the lessons and the meets of a teacher.

type Lessons = Partial<Omit<NewBooking, 'slots'>> & { slots: LessonSlot[] };
const openLessons =
  ({ slots, ...found }: Lessons): Thunk<ReturnType<typeof openTimes<NewBooking['slots'][number]>>> =>
  (dispatch, getState) => {
    dispatch(keep({ ...found, hostUserId: null, slots: slots.map(besideMeets) }));
    return openTimes(getState().meet.newMeetBooking, new Date());
  };

/** What can be booked of one lesson, by days. It is booked as a whole. */
export const getLessonSlots = (lesson: { lessonId: number }) =>
  request(null, async dispatch => {
    const free = dispatch(openLessons(await getSlotsByLessonId(lesson)));
    return byDay(
      free.filter(({ slot, ...time }) => minutesOf(time) === day(slot.end_time).diff(slot.start_time, 'minute')),
    );
  });

/** What can be booked of all lessons of a teacher, by days. */
export const getLessonSlotsV2 = (teacher: { teachProfileId: number; referralOrgId?: number | null }) =>
  request(null, async dispatch => byDay(dispatch(openLessons(await getSlotsByTeachProfileIdV2(teacher)))));

/** Reckons how long the chosen lessons are together, and how many of the shortest that makes. No package saves anything yet. */
export const calculateLessonPackageDiscount = (): Thunk => (dispatch, getState) => {
  const { selectedSlots, minimumLessonDuration } = getState().meet.newMeetBooking;
  const totalDuration = selectedSlots.reduce((sum, { duration }) => sum + duration, 0);
  dispatch(keep({ totalDuration, numOfLessons: Math.floor(totalDuration / minimumLessonDuration) || 0, discount: 0 }));
};
