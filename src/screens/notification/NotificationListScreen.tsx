import { launchNotificationScreen } from '@/actions/notification/launchNotificationScreen';
import { getNotificationsByPage, readAllNotifications } from '@/actions/notification/notification';
import { Icon } from '@/components/basics/Icon';
import { NotificationRow } from './NotificationRow';
import { PagedList } from '@/components/list/PagedList';
import { Popover } from '@/components/window/Popover';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';

/** What the platform has told the user, for every role. */
export function NotificationListScreen() {
  const dispatch = useAppDispatch();
  const { notifList, page, maxPage } = useAppSelector(state => state.notification.notificationList);

  return (
    <Screen
      title={labels.notifications}
      canScroll={false}
      right={
        <Popover
          label={labels.options}
          trigger={<Icon name="more-vert" />}
          options={[{ key: 'read', label: labels.markAllAsRead }]}
          onSelect={() => dispatch(readAllNotifications())}
        />
      }
    >
      <PagedList
        data={notifList}
        load={page => dispatch(getNotificationsByPage({ page }))}
        page={page}
        maxPage={maxPage}
        emptyText={labels.youDoNotHaveAnyNotificationsYet}
        emptyIcon="notifications-none"
        renderItem={({ item }) => (
          <NotificationRow key={item.id} notification={item} onPress={() => dispatch(launchNotificationScreen(item))} />
        )}
      />
    </Screen>
  );
}
