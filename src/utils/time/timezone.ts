import { labels } from '@/i18n/labels';
import { day, type DateValue } from './day';
import { getTimeZone } from '@/utils/platform/locale';
import { inLine } from '@/utils/punctuation';

/** The phone's time zone, such as "Asia/Hong_Kong", whole and in its parts. */
export function getDeviceTimezone() {
  const name = getTimeZone();
  const [region, ...places] = name.split('/');
  return name ? { name, region, city: places.at(-1) ?? region } : null;
}

/** "Thu, March 5th 2026, 8:07pm (Hong Kong Local Time)". No screen shows it: all their times are the phone's. */
export function simpleFormatDatetimeWithLocalTimezone(date: DateValue) {
  if (!date) return '';
  const place = [getDeviceTimezone()?.city.replaceAll('_', ' '), labels.localTime].filter(word => word !== undefined);
  return `${day(date).format('ddd, MMMM Do YYYY, h:mma')} (${inLine(...place)})`;
}
