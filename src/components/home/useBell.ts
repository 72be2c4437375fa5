import {
  getNotificationLastSeenDateTime,
  getNotificationsByPage,
  updateNotificationLastSeenDateTime,
} from '@/actions/notification/notification';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { hasNewNotification } from '@/utils/notifications';
import { useNews } from './useNews';

/** What the bell in the header of a home shows and does. */
export function useBell() {
  const dispatch = useAppDispatch();
  const isRinging = useAppSelector(({ notification }) =>
    hasNewNotification({
      lastSeenDateTime: notification.lastSeenDateTime,
      latestNotification: notification.notificationList.notifList[0],
    }),
  );

  useNews(() => {
    void dispatch(getNotificationsByPage({ page: 1 }));
    void dispatch(getNotificationLastSeenDateTime());
  });

  const openNotifications = () => {
    void dispatch(updateNotificationLastSeenDateTime());
    open('notificationListScreen');
  };
  return { hasNewNotification: isRinging, onNotifications: openNotifications };
}
