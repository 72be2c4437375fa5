import * as api from '@/api/lesson';
import type { Amount } from '@/api/fund';
import { planOn, toPlan, toTimes } from '@/utils/lesson/lessonPlan';
import type { LessonOffer } from '@/utils/lesson/lessonTerms';
import { renewNotifications } from '@/actions/notification/notification';
import { request } from '@/actions/request';
import type { Task } from '@/actions/results';
import { changeOffer, createOffer, teacherGetOwnLessonList } from './offers';

/** What the teacher may set for a lesson, or for one with this user. */
export const getLessonTypesAndDetailsV3 = async (args: { forUserId?: number } = {}) =>
  (await api.getLessonTypeListV3(args)).details;

/** A lesson that is offered, as its form begins. */
export async function teacherGetLessonDetailForEdit({ id }: { id: number }) {
  const [options, { lesson, bookingSlots }] = await Promise.all([
    getLessonTypesAndDetailsV3(),
    api.getTeacherLessonDetail({ id }),
  ]);
  const { fee, duration: minutes } = lesson;
  const [slot] = bookingSlots;
  const now = new Date();
  return { options, lesson, first: { plan: slot ? toPlan(slot) : planOn(now, minutes, now), fee, minutes } };
}

type Lesson = LessonOffer & { currencyCode: string; requestRequired: boolean };
const toRequest = <Offer extends Lesson>({ plan, minutes: duration, ...lesson }: Offer) => ({
  ...lesson,
  duration,
  slots: [toTimes(plan)],
});

type NewLesson = Lesson & {
  notifyList: { id: number }[];
  fixedTeacherPrice: Amount | null;
  /** The request that it answers. */
  lessonRequestId?: number;
};

/** Offers a lesson and tells the chosen students of it. */
export const createNewLessonV3 =
  ({ lessonRequestId, ...offer }: NewLesson): Task =>
  async dispatch => {
    const isFromLessonRequest = lessonRequestId !== undefined;
    const request = { ...toRequest(offer), isFromLessonRequest, lessonRequestId: lessonRequestId ?? null };
    const create = createOffer({
      type: 'l',
      times: request.slots[0],
      send: async () => ({ url: (await api.createLessonV3(request)).shareUrl }),
    });
    const end = await dispatch(create);
    if (isFromLessonRequest) void dispatch(renewNotifications());
    return end;
  };

export const teacherUpdateLessonV3 = ({ id, ...offer }: Lesson & { id: number }) =>
  changeOffer('update', () => api.updateLessonV3({ ...toRequest(offer), id }));

export const deleteLesson = (args: { id: number }) => changeOffer('delete', () => api.teacherDeleteLesson(args));

const setListed =
  (send: (args: { id: number }) => Promise<unknown>) =>
  ({ id }: { id: number }) =>
    request(null, async dispatch => {
      await send({ id });
      void dispatch(teacherGetOwnLessonList());
    });

/** Takes a lesson out of everybody's sight, without deleting it. No screen has a button for it yet. */
export const unlistLesson = setListed(api.teacherUnlistLesson);
export const relistLesson = setListed(api.teacherRelistLesson);

// The older forms of what stands above. No screen uses them: its lessons have no types or names, and one slot each.

export const getLessonTypesAndDetails = () => api.getLessonTypeList({});
export const getLessonTypesAndDetailsV2 = async () => (await api.getLessonTypeListV2({})).details;

export const createNewLesson = (lesson: Parameters<typeof api.createLesson>[0]) =>
  createOffer({ type: 'l', times: lesson.slots[0], send: () => api.createLesson(lesson).then(() => ({ url: null })) });

export const teacherUpdateLesson = (lesson: Parameters<typeof api.updateLesson>[0]) =>
  changeOffer('update', () => api.updateLesson(lesson));
