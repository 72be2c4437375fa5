import * as api from '@/api/lesson';
import type { BookingStatus, NewLessonRequest } from '@/api/lesson';
import type { OtherProfile } from '@/api/profile';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { lesson } from '@/reducers/lesson';
import type { Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { alert } from '@/utils/platform/alert';
import { sendLessonRequestToChat } from '@/actions/chat/chat';
import { refreshWallet } from '@/actions/wallet/fund';
import { loader, request, unlessSo } from '@/actions/request';
import { sendUnlisted } from '@/actions/tries';
import { refreshMeetLists } from './meetLists';

const { updateBookingSlotChangeRequestState, updateBookingStatus } = lesson.actions;
export const { updateLessonState } = lesson.actions;

type Requested = Awaited<ReturnType<typeof api.requestLesson>>;

/** What is said after a refusal. */
export type Refusal = { title: string; text: string };

/** Asks a teacher for a lesson. Gives the answer, or null once the user knows why there is none. */
export const sendLessonRequest = (
  lessonRequest: NewLessonRequest,
  { title, text }: Refusal = { title: labels.lessonRequest, text: messages.requestLessonFail },
) => sendUnlisted(title, text, () => api.requestLesson({ lessonRequest }));

/** Asks the teacher of this profile for a lesson and goes on to the chat, which shows the request. */
export const requestLessonFrom =
  (fullProfile: OtherProfile, wish: Omit<NewLessonRequest, 'toUid'>): Thunk<Promise<Requested | null>> =>
  async dispatch => {
    const answer = await dispatch(sendLessonRequest({ ...wish, toUid: fullProfile.lumarisRoleProfile.user_id }));
    const lessonRequest = answer?.lessonRequest;
    const isInChat = lessonRequest && sendLessonRequestToChat({ lessonRequest, fullProfile });
    if (answer && !isInChat) alert(labels.lessonRequest, messages.requestLessonSuccess);
    return answer;
  };

const teacherBooking = loader();
export const getTeacherLessonBookingSlotDetails = ({ id }: { id: number }) =>
  teacherBooking(
    () => api.getTeacherLessonBookingSlot({ id }),
    ({ bookingSlot, bookingSlotChangeRequests }, dispatch) => {
      dispatch(updateLessonState({ prop: 'teacherBookingSlotDetail', value: bookingSlot }));
      dispatch(updateBookingSlotChangeRequestState({ prop: 'changeRequestList', value: bookingSlotChangeRequests }));
    },
  );

const studentBooking = loader();
export const getStudentLessonBookingSlotDetails = ({ id }: { id: number }) =>
  studentBooking(
    () => api.getStudentLessonBookingSlot({ id }),
    ({ bookingSlot, bookingSlotChangeRequests }, dispatch) => {
      dispatch(updateLessonState({ prop: 'studentBookingSlotDetail', value: bookingSlot }));
      dispatch(updateBookingSlotChangeRequestState({ prop: 'changeRequestList', value: bookingSlotChangeRequests }));
    },
  );

export const getLessonBookingSlotDetails =
  ({ id }: { id: number }): Thunk<Promise<boolean>> =>
  (dispatch, getState) =>
    dispatch(
      isVMXTeacher(getState())
        ? getTeacherLessonBookingSlotDetails({ id })
        : getStudentLessonBookingSlotDetails({ id }),
    );

/** By the status that they send. */
const changes: Record<string, (lesson: { id: number }) => Promise<unknown>> = {
  CF: api.teacherApproveLessonBookingSlot,
  RJ: api.teacherRejectLessonBookingSlot,
  CT: api.teacherCancelLessonBookingSlot,
  CP: api.teacherCompleteLessonBookingSlot,
  CSM: api.studentEarlyCancelLessonBookingSlot,
  CSL: api.studentLateCancelLessonBookingSlot,
};

/** Asks the server whether a lesson has this status. */
const isNow =
  (id: number, status: BookingStatus): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isLoaded = await dispatch(getLessonBookingSlotDetails({ id }));
    const { teacherBookingSlotDetail, studentBookingSlotDetail } = getState().lesson;
    const booking = isVMXTeacher(getState()) ? teacherBookingSlotDetail : studentBookingSlotDetail;
    return isLoaded && booking.id === id && booking.booking_slot_status_id === status;
  };

/** Brings a lesson to its next status. However it ends, everything then shows how things stand at the server. */
export const changeLesson = ({ id, status }: { id: number; status: BookingStatus }) =>
  request(messages.somethingWentWrongPlsTryLtr, async dispatch => {
    try {
      await changes[status]({ id }).catch(unlessSo(() => dispatch(isNow(id, status))));
      dispatch(updateBookingStatus({ id, status }));
    } finally {
      void dispatch(refreshWallet());
      void dispatch(getLessonBookingSlotDetails({ id }));
      dispatch(refreshMeetLists());
    }
  });

/** Ends a lesson for good, which pays the teacher, and then asks how it was. */
export const teacherCompleteLesson =
  ({ id }: { id: number }): Thunk<Promise<true | null>> =>
  async dispatch => {
    dispatch(updateLessonState({ prop: 'completeLessonPopUp', value: false }));
    const isDone = await dispatch(changeLesson({ id, status: 'CP' }));
    if (isDone) dispatch(updateLessonState({ prop: 'ratingPopUp', value: true }));
    return isDone;
  };

// No screen uses these names: buttons take the status that they lead to from `bookingRules`.

type Named = { id: number };
export const teacherApproveLesson = ({ id }: Named) => changeLesson({ id, status: 'CF' });
export const teacherRejectLesson = ({ id }: Named) => changeLesson({ id, status: 'RJ' });
export const studentEarlyCancelLesson = ({ id }: Named) => changeLesson({ id, status: 'CSM' });
export const studentLateCancelLesson = ({ id }: Named) => changeLesson({ id, status: 'CSL' });
