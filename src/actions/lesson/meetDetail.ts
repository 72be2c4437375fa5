import * as api from '@/api/meet';
import type { BookingStatus } from '@/api/lesson';
import type { Meet } from '@/api/meet';
import { messages } from '@/i18n/messages';
import { meet } from '@/reducers/meet';
import type { Thunk } from '@/store';
import { refreshWallet } from '@/actions/wallet/fund';
import { loader, request, unlessSo } from '@/actions/request';
import { updateLessonState } from './lesson';
import { refreshMeetLists } from './meetLists';

const { updateMeetState, updateMeetChangeRequestState } = meet.actions;

const scheduled = loader();
export const getScheduledMeetDetailsByMeetId = ({ meetId }: { meetId: number }) =>
  scheduled(
    () => api.getScheduledMeet({ meetId }),
    ({ meet, meetChangeRequests }, dispatch) => {
      dispatch(updateMeetState({ prop: 'meetDetail', value: meet }));
      dispatch(updateMeetChangeRequestState({ prop: 'changeRequestList', value: meetChangeRequests }));
    },
  );

/** However a change ends, everything then shows how things stand at the server. */
const change = (
  meetId: number,
  send: () => Promise<unknown>,
  toChanged: (opened: Meet) => Partial<Meet>,
  isChanged: (opened: Meet) => boolean,
) =>
  request(messages.somethingWentWrongPlsTryLtr, async (dispatch, getState) => {
    const isSo = async () => {
      const isLoaded = await dispatch(getScheduledMeetDetailsByMeetId({ meetId }));
      const { meetDetail } = getState().meet;
      return isLoaded && meetDetail.meet_id === meetId && isChanged(meetDetail);
    };
    try {
      await send().catch(unlessSo(isSo));
      const { meetDetail } = getState().meet;
      if (meetDetail.meet_id === meetId)
        dispatch(updateMeetState({ prop: 'meetDetail', value: { ...meetDetail, ...toChanged(meetDetail) } }));
    } finally {
      void dispatch(refreshWallet());
      void dispatch(getScheduledMeetDetailsByMeetId({ meetId }));
      dispatch(refreshMeetLists());
    }
  });

const meetChanges: Record<string, typeof api.completeMeet> = { CP: api.completeMeet, CL: api.cancelMeet };

export const updateMeetStatus = ({ meetId, status }: { meetId: number; status: BookingStatus }) =>
  change(
    meetId,
    () => meetChanges[status]({ meetId }),
    () => ({ meet_status_id: status }),
    opened => opened.meet_status_id === status,
  );

/** Ends a meet for good, which pays the host, and then asks how it was. */
export const completeMeet =
  ({ meetId }: { meetId: number }): Thunk<Promise<true | null>> =>
  async dispatch => {
    const isDone = await dispatch(updateMeetStatus({ meetId, status: 'CP' }));
    if (isDone) dispatch(updateLessonState({ prop: 'ratingPopUp', value: true }));
    return isDone;
  };

const bookingChanges: Record<string, typeof api.approveMeetBookings> = {
  CF: api.approveMeetBookings,
  RJ: api.rejectMeetBookings,
  CT: api.cancelMeetBookingsAsHost,
  CSE: api.earlyCancelMeetBookingsAsParticipant,
  CSL: api.lateCancelMeetBookingsAsParticipant,
};
type BookingChange = { meetId: number; meetBookingIds: number[]; isCreator: boolean; status: BookingStatus };

export const updateMeetBookingsStatus = ({ meetId, meetBookingIds, isCreator, status }: BookingChange) => {
  const isMeant = (id?: number | null) => Boolean(id && meetBookingIds.includes(id));
  return change(
    meetId,
    () => bookingChanges[status]({ meetBookingIds, isCreator }),
    opened => ({
      meet_booking_status_id: isMeant(opened.meet_booking_id) ? status : opened.meet_booking_status_id,
      participants: opened.participants.map(person =>
        isMeant(person.meet_booking_id) ? { ...person, meet_booking_status_id: status } : person,
      ),
    }),
    opened => {
      const meant = [opened, ...opened.participants].filter(({ meet_booking_id }) => isMeant(meet_booking_id));
      return meant.length > 0 && meant.every(({ meet_booking_status_id }) => meet_booking_status_id === status);
    },
  );
};

const changeRequests = loader(value => updateMeetChangeRequestState({ prop: 'isLoading', value }));
/** The wishes to move a meet. No screen needs them alone: they come with its details as well. */
export const getMeetChangeRequestList = (meet: { meetId: number }) =>
  changeRequests(
    () => api.getMeetChangeRequests(meet),
    ({ meetChangeRequests: value }, dispatch) =>
      dispatch(updateMeetChangeRequestState({ prop: 'changeRequestList', value })),
  );
