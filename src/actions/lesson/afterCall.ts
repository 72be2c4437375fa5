import type { Period } from '@/api/lesson';
import { lesson } from '@/reducers/lesson';
import type { Thunk } from '@/store';
import { changesOf, statusOf, type Subject } from '@/utils/lesson/bookingRules';

const popUp = (prop: 'completeLessonPopUp' | 'ratingPopUp') => lesson.actions.updateLessonState({ prop, value: true });

type Call = Period & { completeMinuteAllowance: number | null };
const canComplete = (of: Subject, status: ReturnType<typeof statusOf>, call: Call) =>
  Boolean(status) &&
  changesOf(
    of,
    'teacher',
    {
      status: status!,
      startDateTime: call.start_date_time,
      endDateTime: call.end_date_time,
      completeMinuteAllowance: call.completeMinuteAllowance,
    },
    new Date(),
  ).some(({ change }) => change === 'complete');
const hasBegun = (status: ReturnType<typeof statusOf>) => status === 'IP' || status === 'CP';

/** For a teacher who comes from the room of the opened lesson: asks whether it is over. */
export const checkLessonCompletion = (): Thunk => (dispatch, getState) => {
  const { teacherBookingSlotDetail: booking } = getState().lesson;
  if (booking.id && canComplete('lesson', booking.booking_slot_status_id, booking))
    dispatch(popUp('completeLessonPopUp'));
};

/** For a student who comes from there: asks how it was. */
export const checkLessonReview = (): Thunk => (dispatch, getState) => {
  const { studentBookingSlotDetail: booking } = getState().lesson;
  if (booking.id && hasBegun(booking.booking_slot_status_id) && !booking.workReview && !booking.callQualityReview)
    dispatch(popUp('ratingPopUp'));
};

/** The same for either side of the opened meet. */
export const checkMeet = (): Thunk => (dispatch, getState) => {
  const { meetDetail: meet } = getState().meet;
  if (!meet.meet_id) return;
  const status = statusOf(meet);
  if (meet.is_creator) {
    if (canComplete('meet', status, { ...meet, completeMinuteAllowance: meet.complete_minute_allowance }))
      dispatch(popUp('completeLessonPopUp'));
  } else if (hasBegun(status) && meet.authoredReviews?.some(({ meet_review_id }) => !meet_review_id))
    dispatch(popUp('ratingPopUp'));
};
