import * as api from '@/api';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lesson } from '@/reducers/lesson';
import { meet } from '@/reducers/meet';
import { isVMXTeacher } from '@/store/selectors';
import type { Thunk } from '@/store';
import { wayBack } from '@/utils/navigation';
import { loader, request, wait } from '@/actions/request';
import { endWith, task } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';

const { updateOwnReview } = lesson.actions;
const { updateMeetReviewsState } = meet.actions;

/** Sends a review from its form, which is left once the server has it. */
const submit = (send: Thunk<Promise<unknown>>) =>
  task(async dispatch => {
    const leave = wayBack();
    await dispatch(wait(dispatch(send))).catch(endWith(labels.error, messages.reviewFail));
    leave();
    return null;
  });

type LessonReview = Parameters<typeof api.submitReviewAsStudent>[0];
const sendLessonReview =
  (review: LessonReview): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const send = isVMXTeacher(getState()) ? api.submitReviewAsTeacher : api.submitReviewAsStudent;
    const { review: value } = await send(review);
    const prop = review.type ? 'callQualityReview' : 'workReview';
    dispatch(updateOwnReview({ lessonId: review.lessonId, prop, value }));
  };
/** Rates the other person of a lesson (`type` 0) or the call (1). */
export const submitLessonReview = (review: LessonReview) => submit(sendLessonReview(review));
/** The same with a press on the stars. */
export const rateLesson = (review: LessonReview) => request(messages.reviewFail, sendLessonReview(review));

const authored = loader(value => updateMeetReviewsState({ prop: 'isLoading', value }));
/** The reviews that the user has written or is to write after a meet. */
export const getAuthoredMeetReviewList = ({ meetId }: { meetId: number }) =>
  authored(
    () => api.getAuthoredMeetReviews({ meetId }),
    ({ reviews: value }, dispatch) => dispatch(updateMeetReviewsState({ prop: 'reviews', value })),
  );

/** Creates a review, but never a second one after a lost answer. */
const create = (send: Promise<unknown>, find: () => Promise<unknown>) =>
  findOutIfLost(send, labels.writeAReview, { lookUp: async () => (await find()) || null });

type MeetReview = Parameters<typeof api.createMeetReview>[0];
export const createNewMeetReview = (review: MeetReview) =>
  submit(async dispatch => {
    const find = async () =>
      (await api.getAuthoredMeetReviews(review)).reviews.find(
        ({ reviewee_user_id }) => reviewee_user_id === review.forUserId,
      )?.meet_review_id;
    await dispatch(create(api.createMeetReview(review), find));
    void dispatch(getAuthoredMeetReviewList(review));
  });
export const updateAuthoredMeetReview = (review: MeetReview & { meetReviewId: number }) =>
  submit(async dispatch => {
    await api.updateMeetReview(review);
    void dispatch(getAuthoredMeetReviewList(review));
  });
export const submitMeetReview = ({ meetReviewId, ...review }: MeetReview & { meetReviewId?: number | null }) =>
  meetReviewId ? updateAuthoredMeetReview({ ...review, meetReviewId }) : createNewMeetReview(review);

export const submitMeetQualityReview = ({
  meetQualityReviewId,
  ...review
}: Parameters<typeof api.createMeetQualityReview>[0] & { meetQualityReviewId?: number | null }) =>
  submit(dispatch => {
    const find = async () => (await api.getScheduledMeet(review)).meet.meetQualityReview?.meet_quality_review_id;
    return meetQualityReviewId
      ? api.updateMeetQualityReview({ meetQualityReviewId, ...review })
      : dispatch(create(api.createMeetQualityReview(review), find));
  });
