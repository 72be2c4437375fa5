import { getHostedMeetScheduleList } from '@/api/meet';
import {
  getTeacherLessonList,
  getTeachSlots,
  studentGetLessonBookingSlotForCalendar,
  type Booking,
  type LessonTime,
  type TeachSlot,
} from '@/api/lesson';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lesson } from '@/reducers/lesson';
import { meet } from '@/reducers/meet';
import { besideMeets } from '@/utils/lesson/freeTimes';
import { endOf, toPlan } from '@/utils/lesson/lessonPlan';
import { timetableOf } from '@/utils/lesson/timetable';
import { day } from '@/utils/time/day';
import { loader, unlessGone, wait } from '@/actions/request';
import { endWith, result, stepsOf, task } from '@/actions/results';
import { neverTwice, type Deed } from '@/actions/tries';
import { refreshMeetLists } from './meetLists';
import { shareLesson } from './shareLesson';

const { updateHostedMeetSchedulesState } = meet.actions;
const { updateLessonState } = lesson.actions;

const hosted = loader(value => updateHostedMeetSchedulesState({ prop: 'isLoading', value }));
/** The lessons and meets that the teacher offers. */
export const getHostedMeetSchedules = () =>
  hosted(getHostedMeetScheduleList, ({ meetSchedules: value }, dispatch) =>
    dispatch(updateHostedMeetSchedulesState({ prop: 'list', value })),
  );

const ownLessons = loader();
/** The lessons alone, also those that nobody sees now. */
export const teacherGetOwnLessonList = () =>
  ownLessons(getTeacherLessonList, ({ lessons: value }, dispatch) =>
    dispatch(updateLessonState({ prop: 'teacherOwnLessonList', value })),
  );

type NewOffer = {
  /** Gives the link by which others come to it. */
  send: () => Promise<{ url: string | null }>;
  type: 'l' | 'ms';
  times: Times;
};

type Times = Pick<LessonTime, 'startTime' | 'endTime'>;
/** Whether the offer is for these times. It may tell the time of day alone, beside its days. */
export function isSameTime(offer: LessonTime, { startTime, endTime }: Times) {
  const plan = toPlan(offer);
  return day(startTime).isSame(plan.start) && day(endTime).isSame(endOf(plan));
}

/** Offers a lesson ("l") or a meet ("ms"), which can then be shared. */
export const createOffer = ({ send, type, times }: NewOffer) =>
  task(async dispatch => {
    const offer: Deed<{ id: string; url?: null }> = {
      title: labels.createLesson,
      kind: 'offer',
      which: [type, times.startTime, times.endTime].join(),
      list: async () =>
        (await getHostedMeetScheduleList()).meetSchedules
          .filter(other => other.type === type && isSameTime(other, times))
          .map(({ _id: id }) => ({ id })),
    };
    const { url } = await dispatch(neverTwice(offer, () => dispatch(wait(send()))))
      .finally(() => dispatch(refreshMeetLists()))
      .catch(endWith(labels.createLesson, messages.createNewLessonFail));
    return result('success', labels.createLesson, messages.createNewLessonSuccess, {
      other: url ? { title: labels.invite, onPress: () => shareLesson(url) } : undefined,
    });
  });

const step = stepsOf({
  update: ['updateLesson', 'updateLessonSuccess', 'updateLessonFail'],
  delete: ['deleteLesson', 'deleteLessonSuccess', 'deleteLessonFail'],
});

/** Changes what is offered. However it ends, everything then shows how things stand at the server. */
export const changeOffer = (name: 'update' | 'delete', send: () => Promise<unknown>) =>
  step(name, dispatch => {
    const refresh = () => {
      void dispatch(getHostedMeetSchedules());
      void dispatch(teacherGetOwnLessonList());
      dispatch(refreshMeetLists());
    };
    const sent = name === 'delete' ? send().catch(unlessGone) : send();
    return dispatch(wait(sent.finally(refresh)));
  });

// No screen asks for the lessons of a calendar alone: `meetLists.ts` has them with the meets.

const timetable = loader();
const toTimetable = (teachSlots: TeachSlot[], bookedSlots: Booking[]) => {
  const dateObjects = timetableOf({ teachSlots: teachSlots.map(besideMeets), bookedSlots });
  return updateLessonState({ prop: 'myTimetable', value: { teachSlots, bookedSlots, dateObjects } });
};
/** What a teacher offers, and what is booked of it. */
export const getTeachTimeSlots = () =>
  timetable(getTeachSlots, ({ slots, bookedSlots }, dispatch) => dispatch(toTimetable(slots, bookedSlots)));
/** What a student has booked. */
export const getStudentBookingSlotForCalendar = () =>
  timetable(studentGetLessonBookingSlotForCalendar, ({ bookingSlots }, dispatch) =>
    dispatch(toTimetable([], bookingSlots)),
  );
