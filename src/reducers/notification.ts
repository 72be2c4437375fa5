import type { AppNotification } from '@/api/notification';
import { paging } from './paging';
import { slice } from './slice';

const initialState = {
  /** `page` is the last one that the list holds. */
  notificationList: { notifList: [] as AppNotification[], ...paging },
  /** When the user last looked; null for never, undefined until it is known. */
  lastSeenDateTime: undefined as string | null | undefined,
};

export const notification = slice(initialState, ({ set, setIn, setItem }) => ({
  updateNotificationState: set(),
  updateNotificationListState: setIn('notificationList'),
  updateNotificationItemState: setItem('notificationList', 'notifList'),
}));
