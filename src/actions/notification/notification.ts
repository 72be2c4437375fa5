import * as api from '@/api/notification';
import { messages } from '@/i18n/messages';
import { notification } from '@/reducers/notification';
import type { State, Thunk } from '@/store';
import { heldIn, pagesOf } from '@/actions/pages';
import { load, loader, request, unlessGone } from '@/actions/request';

const { updateNotificationState, updateNotificationListState, updateNotificationItemState } = notification.actions;

const list = pagesOf(
  ({ notification }: State) => notification.notificationList,
  'notifList',
  updateNotificationListState,
);
export const getNotificationsByPage = ({ page }: { page: number }) =>
  list(page, async page => (await api.getNotificationListByPage({ page })).notificationList);

export const renewNotifications = () =>
  getNotificationsByPage({ page: heldIn('notificationListScreen', 'lessonNotificationListScreen') });

// One loader for both, so that what was asked before the list was opened never makes its entries new again.
const lastSeen = loader();
const keepLastSeen = (ask: () => ReturnType<typeof api.getUserLastSeenNotificationTimestamp>) =>
  lastSeen(ask, ({ lastSeenNotificationAt }, dispatch) => {
    dispatch(updateNotificationState({ prop: 'lastSeenDateTime', value: lastSeenNotificationAt }));
  });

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
    const isDone = await dispatch(request(messages.somethingWrong, work));
    await dispatch(renewNotifications());
    return isDone;
  };

export const readAllNotifications = () => change(() => api.markAllNotificationsAsRead());
export const deleteNotification = ({ notificationId }: { notificationId: number }) =>
  change(() => api.deleteNotificationById({ notificationId }).catch(unlessGone));
