import * as api from '@/api/lesson';
import type { Amount } from '@/api/fund';
import { toPlan, toTimes } from '@/utils/lesson/lessonPlan';
import type { LessonOffer } from '@/utils/lesson/lessonTerms';
import { request } from '@/actions/request';
import { changeOffer, createOffer, teacherGetOwnLessonList } from './offers';

/** What the teacher may set for a lesson. */
export const getLessonTypesAndDetailsV3 = async () => (await api.getLessonTypeListV3({})).details;

/** A lesson that is offered, as its form begins. */
export async function teacherGetLessonDetailForEdit({ id }: { id: number }) {
  const [options, { lesson, bookingSlots }] = await Promise.all([
    getLessonTypesAndDetailsV3(),
    api.getTeacherLessonDetail({ id }),
  ]);
  return { options, lesson, first: { plan: toPlan(bookingSlots[0]), fee: lesson.fee, minutes: lesson.duration } };
}

type Lesson = LessonOffer & { currencyCode: string; requestRequired: boolean };
const toRequest = <Offer extends Lesson>({ plan, minutes: duration, ...lesson }: Offer) => ({
  ...lesson,
  duration,
  slots: [toTimes(plan)],
});

/** Offers a lesson and tells the chosen students of it. */
export function createNewLessonV3(offer: Lesson & { notifyList: { id: number }[]; fixedTeacherPrice: Amount | null }) {
  const request = { ...toRequest(offer), isFromLessonRequest: false, lessonRequestId: null };
  return createOffer({
    type: 'l',
    times: request.slots[0],
    send: async () => ({ url: (await api.createLessonV3(request)).shareUrl }),
  });
}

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
