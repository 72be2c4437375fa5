import * as api from '@/api';
import { messages } from '@/i18n/messages';
import { lesson } from '@/reducers/lesson';
import { meet } from '@/reducers/meet';
import { isVMXTeacher } from '@/store/selectors';
import { loader, request } from '@/actions/request';

const { updateOwnReview } = lesson.actions;
const { updateMeetReviewsState } = meet.actions;

/** Rates the other person of a lesson (`type` 0) or the call (1). Gives null once the user knows that it failed. */
export const submitLessonReview = (review: Parameters<typeof api.submitReviewAsStudent>[0]) =>
  request(messages.reviewFail, async (dispatch, getState) => {
    const submit = isVMXTeacher(getState()) ? api.submitReviewAsTeacher : api.submitReviewAsStudent;
    const { review: value } = await submit(review);
    const prop = review.type ? 'callQualityReview' : 'workReview';
    dispatch(updateOwnReview({ lessonId: review.lessonId, prop, value }));
  });

const authored = loader(value => updateMeetReviewsState({ prop: 'isLoading', value }));
/** The reviews that the user has written or is to write after a meet. */
export const getAuthoredMeetReviewList = ({ meetId }: { meetId: number }) =>
  authored(
    () => api.getAuthoredMeetReviews({ meetId }),
    ({ reviews: value }, dispatch) => dispatch(updateMeetReviewsState({ prop: 'reviews', value })),
  );

export const submitMeetReview = ({
  meetReviewId,
  ...review
}: Parameters<typeof api.createMeetReview>[0] & { meetReviewId?: number | null }) =>
  request(messages.reviewFail, async dispatch => {
    await (meetReviewId ? api.updateMeetReview({ meetReviewId, ...review }) : api.createMeetReview(review));
    void dispatch(getAuthoredMeetReviewList(review));
  });

export const submitMeetQualityReview = ({
  meetQualityReviewId,
  ...review
}: Parameters<typeof api.createMeetQualityReview>[0] & { meetQualityReviewId?: number | null }) =>
  request(messages.reviewFail, async () => {
    await (meetQualityReviewId
      ? api.updateMeetQualityReview({ meetQualityReviewId, ...review })
      : api.createMeetQualityReview(review));
  });
