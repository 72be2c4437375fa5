import * as lessons from '@/api/lesson';
import * as meets from '@/api/meet';
import type { Contact } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lesson } from '@/reducers/lesson';
import { meet } from '@/reducers/meet';
import type { LessonOffer } from '@/utils/lesson/lessonTerms';
import { endOf } from '@/utils/lesson/lessonPlan';
import { request } from '@/actions/request';
import { endWith, once, task } from '@/actions/results';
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

/** Begins a lesson or a meet. Where the answer is lost, the one that exists by now counts. */
const begin = <Begun>(send: () => Promise<Begun>, lookUp: () => Promise<Begun | null>, show: (begun: Begun) => void) =>
  task(async dispatch => {
    const begun = await dispatch(once(send(), labels.startLesson, { lookUp }))
      .finally(() => dispatch(refreshMeetLists()))
      .catch(endWith(labels.startLesson, messages.createNewLessonFail));
    show(begun);
    return null;
  });

/** The meet that a teacher has begun, if there is one. */
export const getImmediateMeet = async () => (await meets.getImmediateMeet()).meet ?? null;

/** Begins a meet with those who are invited, or with anybody. */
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
    show,
  );

/** A lesson that a teacher has begun. */
export type BegunLesson = lessons.ImmediateLesson;
const whole = (answer: Partial<BegunLesson>) =>
  answer.lesson && answer.slot && answer.lessonSession ? (answer as BegunLesson) : null;
export const getImmediateLesson = async () => whole(await lessons.getAnyOngoingImmediateLesson());

/** Begins a lesson with a student, or with anyone, and hands on its link. */
export const createImmediateLesson = (
  {
    plan,
    fee,
    minutes: duration,
    ...lesson
  }: LessonOffer & Pick<lessons.NewImmediateLesson, 'studentUid' | 'currencyCode'>,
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
    begun => {
      show(begun);
      shareLesson(begun.lesson.shareUrl);
    },
  );

/** Ends a lesson that nobody has booked. */
export const cancelImmediateLessonBeforeBooking = (args: { lessonId: number }) =>
  request(messages.somethingWentWrongPlsTryLtr, async dispatch => {
    await lessons.cancelBeforeBooking(args).finally(() => dispatch(refreshMeetLists()));
  });
