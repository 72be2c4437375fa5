import * as api from '@/api/lesson';
import type { NewLessonRequest } from '@/api/lesson';
import type { OtherProfile } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lesson } from '@/reducers/lesson';
import type { Thunk } from '@/store';
import { alert } from '@/utils/platform/alert';
import { sendLessonRequestToChat } from '@/actions/chat/chat';
import { refreshWallet } from '@/actions/wallet/fund';
import { loader, request } from '@/actions/request';
import { refreshMeetLists } from './meetLists';

const { updateBookingSlotChangeRequestState } = lesson.actions;
export const { updateLessonState } = lesson.actions;

type Requested = Awaited<ReturnType<typeof api.requestLesson>>;

/** Asks a teacher for a lesson. Gives the answer, or null once the user knows that it failed. */
export const sendLessonRequest = (lessonRequest: NewLessonRequest) =>
  request(messages.requestLessonFail, () => api.requestLesson({ lessonRequest }));

/** Asks the teacher of this profile for a lesson and goes on to the chat, which shows the request. */
export const requestLessonFrom =
  (fullProfile: OtherProfile, wish: Omit<NewLessonRequest, 'toUid'>): Thunk<Promise<Requested | null>> =>
  async dispatch => {
    const answer = await dispatch(sendLessonRequest({ ...wish, toUid: fullProfile.lumarisRoleProfile.user_id }));
    if (answer && !sendLessonRequestToChat({ lessonRequest: answer.lessonRequest, fullProfile }))
      alert(labels.lessonRequest, messages.requestLessonSuccess);
    return answer;
  };

const booking = loader();
export const getTeacherLessonBookingSlotDetails = ({ id }: { id: number }) =>
  booking(
    () => api.getTeacherLessonBookingSlot({ id }),
    ({ bookingSlot, bookingSlotChangeRequests }, dispatch) => {
      dispatch(updateLessonState({ prop: 'teacherBookingSlotDetail', value: bookingSlot }));
      dispatch(updateBookingSlotChangeRequestState({ prop: 'changeRequestList', value: bookingSlotChangeRequests }));
    },
  );

/** Ends a lesson for good, which pays the teacher, and then asks how it was. */
export const teacherCompleteLesson = ({ id }: { id: number }) =>
  request(messages.somethingWentWrongPlsTryLtr, async dispatch => {
    try {
      await api.teacherCompleteLessonBookingSlot({ id });
    } finally {
      void dispatch(refreshWallet());
    }
    dispatch(refreshMeetLists());
    await dispatch(getTeacherLessonBookingSlotDetails({ id }));
    dispatch(updateLessonState({ prop: 'ratingPopUp', value: true }));
  });
