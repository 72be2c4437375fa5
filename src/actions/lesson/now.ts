import type { UnknownAction } from '@reduxjs/toolkit';
import * as lessons from '@/api/lesson';
import type { ImmediateLesson } from '@/api/lesson';
import * as meets from '@/api/meet';
import type { Contact } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { common } from '@/reducers/common';
import { lesson } from '@/reducers/lesson';
import { meet } from '@/reducers/meet';
import type { Thunk } from '@/store';
import { canBeFree } from '@/utils/lesson/canBeFree';
import { ANYONE, createAnyone } from '@/utils/lesson/createAnyone';
import type { LessonOffer } from '@/utils/lesson/lessonTerms';
import { endOf } from '@/utils/lesson/lessonPlan';
import { ifThere, load, loader, ours, request, unlessGone, unlessSo, wait } from '@/actions/request';
import { endWith, InDoubt, result, task } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';
import { enterImmediateRoom } from '@/actions/room/enterLesson';
import { enterMeet } from '@/actions/room/enterMeet';
import { changeLesson } from './lesson';
import { updateMeetStatus } from './meetDetail';
import { refreshMeetLists } from './meetLists';
import { toRequest, type Schedule } from './meetSchedule';
import { shareLesson } from './shareLesson';

export const { updateImmediateMeetState, resetImmediateMeetState } = meet.actions;
export const { updateImmediateLessonState, resetImmediateLessonState, selectImmediateStudent } = lesson.actions;

async function getStudents(): Promise<Contact[]> {
  const { studentList } = await lessons.getImmediateStudent();
  return (studentList ?? []).map(({ userId, firstName, lastName, studentAvatarUrl, ...student }) => ({
    ...student,
    id: userId,
    FirstName: firstName,
    LastName: lastName,
    avatarUrl: studentAvatarUrl,
  }));
}

const students = loader();
/** The teacher's students, for a lesson that begins at once. Until somebody is chosen it is the first of them. */
export const loadMostRecentStudent = () =>
  students.orFail(getStudents, (found, dispatch, getState) => {
    const { selectedStudentUid } = getState().lesson.immediateLesson;
    const value = found.length ? [createAnyone(), ...found] : [];
    const chosen = value.find(({ id }) => id === selectedStudentUid) ?? found.at(0);
    dispatch(updateImmediateLessonState({ prop: 'studentList', value }));
    dispatch(selectImmediateStudent(chosen?.id ?? null));
  });

/** Chooses the student who was added for this lesson, unless it is free and they can't have that. */
export const selectAddedStudent =
  (uid: number): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(loadMostRecentStudent());
    const { studentList, isFree } = getState().lesson.immediateLesson;
    const added = studentList.find(({ id }) => id === uid);
    if (added && (!isFree || canBeFree(added))) dispatch(selectImmediateStudent(uid));
  };

const users = loader();
/** The teacher's students, for a meet that begins at once. */
export const getUsers = () =>
  users.orFail(getStudents, (value, dispatch) => dispatch(updateImmediateMeetState({ prop: 'users', value })));

/**
 * Begins a lesson or a meet and goes on from there. Afterwards `keep` shows it to whoever stays on the page. Where the
 * answer is lost, the one that exists by now counts.
 */
const begin = <Begun>(
  send: () => Promise<Begun>,
  lookUp: () => Promise<Begun | null>,
  goOn: (begun: Begun) => Thunk<Promise<void>>,
  keep: (find: () => Promise<Begun>) => Thunk<Promise<void>>,
) =>
  task(async dispatch => {
    const work = async () => {
      const begun = await dispatch(findOutIfLost(send(), labels.startLesson, { lookUp }))
        .finally(() => dispatch(refreshMeetLists()))
        .catch(endWith(labels.startLesson, messages.createNewLessonFail));
      await dispatch(goOn(begun));
      await dispatch(keep(async () => begun));
    };
    // The loading sign stays from the press until the room opens.
    await dispatch(wait(work()));
    return null;
  });

/** Ends what has begun. Its page then begins anew, or else shows what has become of it. */
const end =
  (
    deed: Thunk<Promise<true | null>>,
    reset: () => UnknownAction,
    look: () => Thunk<Promise<void>>,
  ): Thunk<Promise<void>> =>
  async dispatch => {
    if (await dispatch(deed)) dispatch(reset());
    else await dispatch(load(look()));
  };

/** Where there is none, a server leaves it out or says 404. */
const getImmediateMeet = async () => (await meets.getImmediateMeet().catch(unlessGone))?.meet ?? null;
const meetNow = loader();
const keepMeet = (find: typeof getImmediateMeet) =>
  meetNow.orFail(find, (value, dispatch) => dispatch(updateImmediateMeetState({ prop: 'meet', value })));
/** Looks for the meet that a teacher has begun. */
export const loadImmediateMeet = () => keepMeet(getImmediateMeet);
export const cancelImmediateMeet = ({ meetId }: { meetId: number }) =>
  end(updateMeetStatus({ meetId, status: 'CL' }), resetImmediateMeetState, loadImmediateMeet);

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
export const createImmediateMeet = ({ invitees, ...schedule }: Schedule & { invitees: { id: number }[] }) =>
  begin(
    async () => {
      const { startTime, endTime, ...terms } = toRequest(schedule);
      const { meet: created } = await meets.createMeetSchedule({
        ...terms,
        startTime,
        endTime,
        startDateTime: startTime,
        endDateTime: endTime,
        isRecurring: 0,
        desc: null,
        requestRequired: false,
        invitees: invitees.map(({ id }) => ({ user_id: id })),
        meetScheduleSourceId: 2,
      });
      // It exists by now, whatever becomes of the look-up.
      const begun = (await ifThere(getImmediateMeet())) ?? created;
      return begun?.meet_id
        ? begun
        : Promise.reject(new InDoubt(result('alert', labels.startLesson, messages.mayBeDone)));
    },
    getImmediateMeet,
    enterSoon,
    keepMeet,
  );

const whole = (answer: Partial<ImmediateLesson> | void) =>
  answer?.lesson && answer.slot && answer.lessonSession ? (answer as ImmediateLesson) : null;
const getImmediateLesson = async () => whole(await lessons.getAnyOngoingImmediateLesson().catch(unlessGone));
const lessonNow = loader();
const keepLesson = (find: typeof getImmediateLesson) =>
  lessonNow.orFail(find, (value, dispatch) => {
    dispatch(updateImmediateLessonState({ prop: 'lesson', value }));
    if (value) dispatch(selectImmediateStudent(value.selectedStudentUid ?? ANYONE));
  });
/** Looks for the lesson that a teacher has begun. */
export const loadAnyOngoingImmediateLesson = () => keepLesson(getImmediateLesson);

type NewLesson = LessonOffer & Pick<lessons.NewImmediateLesson, 'studentUid' | 'currencyCode'>;
/** Begins a lesson with a student, or with anyone, and enters it, or else hands on its link. */
export const createLessonAndEnterRoom = ({ plan, fee, minutes: duration, ...lesson }: NewLesson, enterRoom = true) =>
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
    begun => (enterRoom ? enterImmediateRoom(begun) : async () => shareLesson(begun.lesson.shareUrl)),
    keepLesson,
  );

/** Ends a lesson that a teacher has begun. */
export const endImmediateLesson = (deed: Thunk<Promise<true | null>>) =>
  end(deed, resetImmediateLessonState, loadAnyOngoingImmediateLesson);

/** Ends one that nobody has booked. */
export const cancelImmediateLessonBeforeBooking = (args: { lessonId: number }) =>
  endImmediateLesson(
    request(messages.somethingWentWrongPlsTryLtr, async dispatch => {
      const isOver = async () => (await getImmediateLesson())?.lesson.id !== args.lessonId;
      await lessons
        .cancelBeforeBooking(args)
        .catch(unlessSo(isOver))
        .finally(() => dispatch(refreshMeetLists()));
    }),
  );

/** Cancels a booked lesson, also one that began at once. No screen uses this name: each knows which of the two it shows. */
export const teacherCancelLesson = ({ id, isImmediateLesson = false }: { id: number; isImmediateLesson?: boolean }) => {
  const cancel = changeLesson({ id, status: 'CT' });
  return isImmediateLesson ? endImmediateLesson(cancel) : cancel;
};
