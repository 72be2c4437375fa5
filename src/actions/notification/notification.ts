import * as api from '@/api/notification';
import { notification } from '@/reducers/notification';
import type { Thunk } from '@/store';
import { withPage } from '@/utils/lists';
import { load, loader, request } from '@/actions/request';

const { updateNotificationState, updateNotificationListState, updateNotificationItemState } = notification.actions;

const list = loader();
export const getNotificationsByPage = ({ page }: { page: number }) =>
  list(
    () => api.getNotificationListByPage({ page }),
    ({ notificationList }, dispatch, getState) => {
      const { notifList } = getState().notification.notificationList;
      dispatch(
        updateNotificationListState({ prop: 'notifList', value: withPage(notifList, notificationList.data, page) }),
      );
      dispatch(updateNotificationListState({ prop: 'page', value: page }));
      dispatch(updateNotificationListState({ prop: 'maxPage', value: notificationList.last_page }));
    },
  );

// One loader for both, so that what was asked before the list was opened never makes its entries new again.
const lastSeen = loader();
const keepLastSeen = (ask: typeof api.getUserLastSeenNotificationTimestamp) =>
  lastSeen(
    () => ask(),
    ({ lastSeenNotificationAt }, dispatch) => {
      dispatch(updateNotificationState({ prop: 'lastSeenDateTime', value: lastSeenNotificationAt }));
    },
  );

export const getNotificationLastSeenDateTime = () => keepLastSeen(api.getUserLastSeenNotificationTimestamp);
export const updateNotificationLastSeenDateTime = () => keepLastSeen(api.updateUserLastSeenNotificationTimestamp);

export const changeNotificationReadStatus = ({ notificationId }: { notificationId: number }) =>
  load(async (dispatch, getState) => {
    await api.updateNotificationReadStatus({ notificationId });
    const index = getState().notification.notificationList.notifList.findIndex(({ id }) => id === notificationId);
    dispatch(updateNotificationItemState({ index, prop: 'read_status', value: true }));
  });

/** Changes the list at the server and shows it as it is there then, however that ended. */
const change =
  (work: () => Promise<unknown>): Thunk<Promise<unknown>> =>
  async dispatch => {
    const isDone = await dispatch(request(null, work));
    await dispatch(getNotificationsByPage({ page: 1 }));
    return isDone;
  };

export const readAllNotifications = () => change(() => api.markAllNotificationsAsRead());
export const deleteNotification = ({ notificationId }: { notificationId: number }) =>
  change(() => api.deleteNotificationById({ notificationId }));
