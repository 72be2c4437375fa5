import { StyleSheet } from 'react-native';
import { deleteNotification } from '@/actions/notification/notification';
import type { AppNotification } from '@/api/notification';
import { COLOR, pictureSize, radius } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Logo } from '@/img/Logo';
import { useAppDispatch } from '@/store';
import { confirm } from '@/utils/confirm';
import { formatStringWithISODateSubstring } from '@/utils/notifications';
import { formatNotificationDateTime } from '@/utils/time/relativeTimes';
import { useNow } from '@/utils/useNow';
import { ListRow } from '@/components/list/ListRow';
import { Picture } from '@/components/media/Picture';
import { SwipeRow } from '@/components/list/SwipeRow';
import { Text } from '@/components/basics/Text';

/** A notification in a list; pushed aside it can be deleted. */
export function NotificationRow({ notification, onPress }: { notification: AppNotification; onPress: () => void }) {
  const dispatch = useAppDispatch();
  const { id: notificationId, thumbnail_path, parsed_message, created_at } = notification;
  const isRead = Boolean(Number(notification.read_status));
  const text = formatStringWithISODateSubstring(parsed_message);
  const time = formatNotificationDateTime(created_at, useNow());

  const askToDelete = () =>
    confirm(
      labels.deleteNotification,
      messages.areYouSureToDeleteNotification,
      () => dispatch(deleteNotification({ notificationId })),
      { isDestructive: true },
    );

  return (
    <SwipeRow
      label={text}
      onPress={onPress}
      actions={[{ icon: 'delete', title: labels.delete, color: COLOR.ERROR_TEXT, onPress: askToDelete }]}
    >
      <ListRow
        picture={
          <Picture
            uri={thumbnail_path}
            label={isRead ? undefined : labels.unread}
            fallback={<Logo size={24} color={COLOR.SYSTEM_GRAY} />}
            style={styles.picture}
          />
        }
        title={<Text>{text}</Text>}
        notes={[time]}
        style={!isRead && styles.unread}
      />
    </SwipeRow>
  );
}

const styles = StyleSheet.create({
  unread: { backgroundColor: COLOR.UNREAD },
  picture: { width: pictureSize.m, height: pictureSize.m, borderRadius: radius.s },
});
