import { lesson } from '@/reducers/lesson';
import { meet } from '@/reducers/meet';
import { store } from '@/store';
import { checkLessonCompletion, checkLessonReview, checkMeet } from './afterCall';

const { dispatch, getState } = store;
const { updateLessonState, resetBookingSlotDetailState } = lesson.actions;

/** Of an hour that began so many minutes ago. */
const begun = (minutes: number) => {
  const start = Date.now() - minutes * 60_000;
  return {
    start_date_time: new Date(start).toISOString(),
    end_date_time: new Date(start + 3_600_000).toISOString(),
  };
};
const teaches = (status: string, minutes: number) => () => {
  const value = { id: 7, booking_slot_status_id: status, completeMinuteAllowance: 30, ...begun(minutes) } as never;
  dispatch(updateLessonState({ prop: 'teacherBookingSlotDetail', value }));
  dispatch(checkLessonCompletion());
};
const learns = (status: string, reviews: object) => () => {
  const value = { id: 7, booking_slot_status_id: status, ...begun(40), ...reviews } as never;
  dispatch(updateLessonState({ prop: 'studentBookingSlotDetail', value }));
  dispatch(checkLessonReview());
};
const meets = (record: object) => () => {
  const value = { meet_id: 7, meet_status_id: 'IP', complete_minute_allowance: 30, ...begun(40), ...record } as never;
  dispatch(meet.actions.updateMeetState({ prop: 'meetDetail', value }));
  dispatch(checkMeet());
};
const [isOver, howWasIt, nothing] = ['is it over?', 'how was it?', 'nothing'];

test.each([
  ['a teacher late in the lesson', teaches('IP', 40), isOver],
  ['a teacher whose connection broke early', teaches('IP', 10), nothing],
  ['a teacher who has completed it', teaches('CP', 40), nothing],
  ['a student', learns('IP', {}), howWasIt],
  ['a student who has rated the call', learns('CP', { callQualityReview: { rating: 4 } }), nothing],
  ['a student whose lesson never began', learns('CF', {}), nothing],
  ['the host of a meet', meets({ is_creator: true }), isOver],
  ['somebody of a meet', meets({ authoredReviews: [{ meet_review_id: null }] }), howWasIt],
  ['somebody who has reviewed its host', meets({ authoredReviews: [{ meet_review_id: 3 }] }), nothing],
])('coming from the room, %s', (_, come, question) => {
  dispatch(resetBookingSlotDetailState());
  dispatch(updateLessonState({ prop: 'completeLessonPopUp', value: false }));
  come();
  const { completeLessonPopUp, ratingPopUp } = getState().lesson;
  expect({ completeLessonPopUp, ratingPopUp }).toEqual({
    completeLessonPopUp: question === isOver,
    ratingPopUp: question === howWasIt,
  });
});
