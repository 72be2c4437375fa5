import type { AppNotification } from '@/api/notification';
import * as types from '@/constants/actionTypes';
import { slice } from './slice';

const initialState = {
  /** `page` is the last one that the list holds. */
  notificationList: { notifList: [] as AppNotification[], page: 0, maxPage: 0 },
  /** When the user last looked; null for never, undefined until it is known. */
  lastSeenDateTime: undefined as string | null | undefined,
};

export const notification = slice(initialState, ({ set, setIn, setItem }) => ({
  updateNotificationState: set(types.UPDATE_NOTIFICATION_STATE),
  updateNotificationListState: setIn('notificationList', types.UPDATE_NOTIFICATION_LIST_STATE),
  updateNotificationItemState: setItem('notificationList', 'notifList', types.UPDATE_NOTIFICATION_ITEM_STATE),
}));
