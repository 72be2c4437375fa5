import { labels } from '@/i18n/labels';
import { formatShortDateNaturalSpace, formatUTCToLocalNaturalDateTime, getTimeOnlyFromISODate } from './dates';
import { day, utcDay, type DateValue } from './day';
import { inLine } from '@/utils/punctuation';

/** "in 5 minutes", "3 hours ago" */
export const formatLessonFromNowTime = (date: DateValue, now: Date) => (date ? utcDay(date).from(now) : '');

/** Relative for most of a day, then the date and time. What has come since `now`, or by a clock that is ahead, came just now. */
export function formatNotificationDateTime(date: DateValue, now: Date) {
  const came = utcDay(date);
  const isRecent = day(now).diff(came, 'hour') <= 21;
  return isRecent ? came.from(came.isAfter(now) ? came : now) : formatUTCToLocalNaturalDateTime(date);
}

/** When a chat message was sent: the shorter ago, the finer. */
export function msgDateTime(date: DateValue, now: Date) {
  const days = day(now).diff(date, 'day');
  if (days < 1) return getTimeOnlyFromISODate(date).toUpperCase();
  if (days < 2) return labels.yesterday;
  return days < 7 ? day(date).format('dddd') : formatShortDateNaturalSpace(date);
}

/** How long somebody has been away, for "Last online {0} ago". */
export function formatLastOnlineTime(date: DateValue, now: Date) {
  if (!day(date).isValid()) return '';
  const minutes = Math.max(0, day(now).diff(date, 'minute'));
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  const [count, unit] =
    days >= 7
      ? ['3+', labels.daysDuration]
      : days
        ? [days, labels.daysDuration]
        : hours
          ? [hours, labels.hoursDuration]
          : [minutes, labels.minsDuration];
  return inLine(count, unit.toLowerCase());
}
