import {
  getNotificationLastSeenDateTime,
  renewNotifications,
  updateNotificationLastSeenDateTime,
} from '@/actions/notification/notification';
import { useNews } from '@/components/screen/useNews';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { hasNewNotification } from '@/utils/notifications';

/** What the bell in the header of a home shows and does. */
export function useBell() {
  const dispatch = useAppDispatch();
  const isRinging = useAppSelector(({ notification }) =>
    hasNewNotification({
      lastSeenDateTime: notification.lastSeenDateTime,
      latestNotification: notification.notificationList.notifList[0],
    }),
  );

  useNews(
    () => {
      void dispatch(renewNotifications());
      void dispatch(getNotificationLastSeenDateTime());
    },
    { atFirst: true },
  );

  const openNotifications = () => {
    void dispatch(updateNotificationLastSeenDateTime());
    open('notificationListScreen');
  };
  return { hasNewNotification: isRinging, onNotifications: openNotifications };
}
