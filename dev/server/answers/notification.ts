import * as api from '@/api';
import { answer, refuse } from '../answer';
import { newestFirst, notificationOf } from '../world/notices';
import { pageOf } from '../world/pages';
import type { Person } from '../world/people';
import { timestamp } from '../world/times';

const noticeOf = ({ notices }: Person, id: string) => notices.find(notice => notice.id === Number(id)) ?? refuse(404);

answer(api.getNotificationListByPage, ({ world, user, args, lang }) => ({
  notificationList: pageOf(
    newestFirst(user.notices).map(notice => notificationOf(world, notice, lang)),
    args.page,
  ),
}));
answer(api.updateNotificationReadStatus, ({ user, args }) => {
  noticeOf(user, args.notificationId).isRead = true;
  return {};
});
answer(api.markAllNotificationsAsRead, ({ user }) => {
  user.notices.forEach(notice => {
    notice.isRead = true;
  });
  return {};
});
answer(api.deleteNotificationById, ({ user, args }) => {
  user.notices.splice(user.notices.indexOf(noticeOf(user, args.notificationId)), 1);
  return {};
});
answer(api.updateUserLastSeenNotificationTimestamp, ({ user }) => {
  user.lastSeenNotificationAt = timestamp();
  return { lastSeenNotificationAt: user.lastSeenNotificationAt };
});
answer(api.getUserLastSeenNotificationTimestamp, ({ user }) => ({
  lastSeenNotificationAt: user.lastSeenNotificationAt,
}));
