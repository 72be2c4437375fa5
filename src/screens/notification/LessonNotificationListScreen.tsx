import { useEffect, useRef, useState } from 'react';
import { launchNotificationScreen } from '@/actions/notification/launchNotificationScreen';
import { getNotificationsByPage, updateNotificationLastSeenDateTime } from '@/actions/notification/notification';
import { HELD } from '@/actions/pages';
import type { AppNotification } from '@/api/notification';
import { NotificationRow } from './NotificationRow';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { useIsInSight } from '@/components/screen/useIsInSight';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { back } from '@/utils/navigation';
import { isOpenLessonNotice } from '@/utils/notifications';
import { useNow } from '@/utils/useNow';

/** What the platform has told of requests for lessons and times. It closes once nothing of that is left. */
export function LessonNotificationListScreen() {
  const dispatch = useAppDispatch();
  const notifList = useAppSelector(state => state.notification.notificationList.notifList);
  const isTeacher = useAppSelector(isVMXTeacher);
  const now = useNow();
  const notices = notifList.filter(notice => isOpenLessonNotice(notice, isTeacher, now));

  // Home leads here for what is loaded already, perhaps from a later page: the first one alone would drop that.
  const [isLoaded, setLoaded] = useState(notices.length > 0);
  const hasBegun = useRef(false);
  const load = async () => {
    const isThere =
      (isLoaded && !hasBegun.current) || (await dispatch(getNotificationsByPage({ page: notices.length ? HELD : 1 })));
    hasBegun.current = true;
    if (isThere) setLoaded(true);
    return isThere;
  };
  const isOver = useIsInSight() && isLoaded && !notices.length;
  useEffect(() => {
    if (isOver) back();
  }, [isOver]);

  const launch = (notice: AppNotification) => {
    if (notice === notifList[0]) void dispatch(updateNotificationLastSeenDateTime());
    dispatch(launchNotificationScreen(notice));
  };
  return (
    <Screen title={labels.lessonRequestNotifications} canScroll={false}>
      <PagedList
        data={notices}
        load={load}
        emptyText={labels.youDoNotHaveAnyNotificationsYet}
        emptyIcon="notifications-none"
        renderItem={({ item }) => <NotificationRow key={item.id} notification={item} onPress={() => launch(item)} />}
      />
    </Screen>
  );
}
