import * as lessons from '@/api/lesson';
import * as meets from '@/api/meet';
import type { Contact } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import { lesson } from '@/reducers/lesson';
import { meet } from '@/reducers/meet';
import type { Thunk } from '@/store';
import type { LessonOffer } from '@/utils/lesson/lessonTerms';
import { endOf } from '@/utils/lesson/lessonPlan';
import { ours, request, unlessSo, wait } from '@/actions/request';
import { endWith, task } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';
import { enterImmediateRoom } from '@/actions/room/enterLesson';
import { enterMeet } from '@/actions/room/enterMeet';
import { refreshMeetLists } from './meetLists';
import { toRequest, type Schedule } from './meetSchedule';
import { shareLesson } from './shareLesson';

export const { updateImmediateMeetState, resetImmediateMeetState } = meet.actions;
export const { updateImmediateLessonState, resetImmediateLessonState } = lesson.actions;

/** The teacher's students, for what begins at once. */
export async function getImmediateStudents(): Promise<Contact[]> {
  const { studentList } = await lessons.getImmediateStudent();
  return (studentList ?? []).map(({ userId, firstName, lastName, studentAvatarUrl, ...student }) => ({
    ...student,
    id: userId,
    FirstName: firstName,
    LastName: lastName,
    avatarUrl: studentAvatarUrl,
  }));
}

/**
 * Begins a lesson or a meet and goes on from there. `show` gets it afterwards, for whoever stays on the page. Where the
 * answer is lost, the one that exists by now counts.
 */
const begin = <Begun>(
  send: () => Promise<Begun>,
  lookUp: () => Promise<Begun | null>,
  goOn: (begun: Begun) => Thunk<Promise<void>>,
  show: (begun: Begun) => void,
) =>
  task(async dispatch => {
    const work = async () => {
      const begun = await dispatch(findOutIfLost(send(), labels.startLesson, { lookUp }))
        .finally(() => dispatch(refreshMeetLists()))
        .catch(endWith(labels.startLesson, messages.createNewLessonFail));
      await dispatch(goOn(begun));
      show(begun);
    };
    // The loading sign stays from the press until the room opens.
    await dispatch(wait(work()));
    return null;
  });

/** The meet that a teacher has begun, if there is one. */
export const getImmediateMeet = async () => (await meets.getImmediateMeet()).meet ?? null;

/** Enters the meet that a teacher has begun. From its room the way leads back to the page that began it. */
export const enterImmediateMeet = ({ meet_id: meetId }: meets.Meet) =>
  enterMeet({ meetId, redirectScene: { scene: 'immediateMeetScreen' } });

/** So long the teacher reads that the meet exists, in milliseconds. */
const SUCCESS_TIME = 1250;
const enterSoon =
  (begun: meets.Meet): Thunk<Promise<void>> =>
  async dispatch => {
    dispatch(common.actions.updateCommonStates({ prop: 'loadingText', value: messages.createNewLessonSuccess }));
    await dispatch(ours(new Promise(done => setTimeout(done, SUCCESS_TIME))));
    await dispatch(enterImmediateMeet(begun));
  };

/** Begins a meet with those who are invited, or with anybody, and enters it. */
export const createImmediateMeet = (
  { invitees, ...schedule }: Schedule & { invitees: { id: number }[] },
  show: (meet: meets.Meet) => void,
) =>
  begin(
    async () => {
      const { meet } = await meets.createMeetSchedule({
        ...toRequest(schedule),
        desc: null,
        requestRequired: false,
        invitees: invitees.map(({ id }) => ({ user_id: id })),
        meetScheduleSourceId: 2,
      });
      return meet ?? meets.getImmediateMeet().then(({ meet }) => meet ?? Promise.reject(new Error('no meet')));
    },
    getImmediateMeet,
    enterSoon,
    show,
  );

/** A lesson that a teacher has begun. */
export type BegunLesson = lessons.ImmediateLesson;
const whole = (answer: Partial<BegunLesson>) =>
  answer.lesson && answer.slot && answer.lessonSession ? (answer as BegunLesson) : null;
export const getImmediateLesson = async () => whole(await lessons.getAnyOngoingImmediateLesson());

/** Begins a lesson with a student, or with anyone, and enters it, or hands on its link. */
export const createImmediateLesson = (
  {
    plan,
    fee,
    minutes: duration,
    ...lesson
  }: LessonOffer & Pick<lessons.NewImmediateLesson, 'studentUid' | 'currencyCode'>,
  goOn: 'enter' | 'invite',
  show: (lesson: BegunLesson) => void,
) =>
  begin(
    async () => {
      const answer = await lessons.lessonCreateAndEnter({
        ...lesson,
        startTime: plan.start,
        endTime: endOf({ ...plan, minutes: duration }),
        duration,
        lessonFee: fee,
        isFree: Number(fee) === 0,
      });
      return whole(answer) ?? Promise.reject(new Error('no lesson'));
    },
    getImmediateLesson,
    begun => (goOn === 'enter' ? enterImmediateRoom(begun) : async () => shareLesson(begun.lesson.shareUrl)),
    show,
  );

/** Ends a lesson that nobody has booked. */
export const cancelImmediateLessonBeforeBooking = (args: { lessonId: number }) =>
  request(messages.somethingWentWrongPlsTryLtr, async dispatch => {
    const isOver = async () => (await getImmediateLesson())?.lesson.id !== args.lessonId;
    await lessons
      .cancelBeforeBooking(args)
      .catch(unlessSo(isOver))
      .finally(() => dispatch(refreshMeetLists()));
  });
