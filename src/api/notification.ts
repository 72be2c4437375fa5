import { platform, returns, unread } from './endpoint';
import type { LessonRequest } from './lesson';
import type { Page } from './page';

const { get, post } = platform;

export type AppNotification = {
  id: number;
  notification_type_id: number;
  /** 0 or false while unread; may come as text. */
  read_status: boolean | number | string;
  /** In the user's language. Date-times stand between braces. */
  parsed_message: string | null;
  thumbnail_path: string | null;
  created_at: string;
  booking_slot_id?: number | null;
  booking_slot_change_request_id?: number | null;
  video_id?: number | null;
  organisation_id?: number | null;
  endorsement_id?: number | null;
  meet_id?: number | null;
  meet_change_request_id?: number | null;
  lesson_request?: LessonRequest | null;
  from_user?: { ID: number; teachId?: number | null } | null;
};

type LastSeen = { lastSeenNotificationAt: string | null };

export const getNotificationListByPage = get(
  'notifications?page={page}',
  returns<{ notificationList: Page<AppNotification> }>,
);
export const updateNotificationReadStatus = post('notification/{notificationId}/read', null, returns<unknown>, unread);
export const markAllNotificationsAsRead = post('notifications/read', null, returns<unknown>, unread);
export const deleteNotificationById = post('notification/{notificationId}/delete', null, returns<unknown>, unread);
export const updateUserLastSeenNotificationTimestamp = post('user/notification/seen', null, returns<LastSeen>);
export const getUserLastSeenNotificationTimestamp = get('user/notification/seen', returns<LastSeen>);
