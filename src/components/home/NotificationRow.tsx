import { StyleSheet, View } from 'react-native';
import { deleteNotification } from '@/actions/notification/notification';
import type { AppNotification } from '@/api/notification';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { Logo } from '@/img/Logo';
import { useAppDispatch } from '@/store';
import { confirm } from '@/utils/confirm';
import { formatStringWithISODateSubstring } from '@/utils/notifications';
import { formatNotificationDateTime } from '@/utils/time/relativeTimes';
import { Picture } from '@/components/media/Picture';
import { SwipeRow } from '@/components/list/SwipeRow';
import { Text } from '@/components/basics/Text';

/** A notification in a list; pushed aside it can be deleted. */
export function NotificationRow({ notification, onPress }: { notification: AppNotification; onPress: () => void }) {
  const dispatch = useAppDispatch();
  const { id: notificationId, thumbnail_path, parsed_message, created_at } = notification;
  const isRead = Boolean(Number(notification.read_status));
  const text = formatStringWithISODateSubstring(parsed_message);
  const time = formatNotificationDateTime(created_at);

  const askToDelete = () =>
    confirm(
      labels.deleteNotification,
      messages.areYouSureToDeleteNotification,
      () => dispatch(deleteNotification({ notificationId })),
      { isDestructive: true },
    );

  return (
    <SwipeRow
      label={[!isRead && labels.unread, text, time].filter(Boolean).join(', ')}
      onPress={onPress}
      actions={[{ icon: 'delete', title: labels.delete, color: COLOR.ERROR_TEXT, onPress: askToDelete }]}
      style={[styles.row, !isRead && styles.unread]}
    >
      <Picture
        uri={thumbnail_path}
        fallback={
          <View style={styles.logo}>
            <Logo size={24} color={COLOR.WHITE} />
          </View>
        }
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text>{text}</Text>
        <Text kind="note">{time}</Text>
      </View>
    </SwipeRow>
  );
}

const PICTURE = 40;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: COLOR.SYSTEM_MID_GRAY,
  },
  unread: { backgroundColor: COLOR.UNREAD },
  picture: { width: PICTURE, height: PICTURE, borderRadius: radius.s },
  logo: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.LUMARIS_RED,
  },
  texts: { flex: 1 },
});
