import { labels } from '@/i18n/labels';
import { day, utcDay, type DateValue } from './day';
import { toSections } from '@/utils/lists';
import { getLocaleForDateLibrary } from '@/utils/place/region';

/** Shows a date by the pattern of the app's language: no date as nothing, and a text that tells none as it is. */
const pattern =
  (english: string, chinese = english, read = day) =>
  (date: DateValue) => {
    const known = read(date);
    if (!known.isValid()) return typeof date === 'string' ? date : '';
    return known.format(known.locale() === 'en' ? english : chinese);
  };

export const formatShortDate = pattern('DD/MM/YYYY');
export const formatShortDateNaturalSpace = pattern('DD MMM YYYY', 'YYYY年MMMDD日');
export const formatUTCToLocalShortDate = pattern('DD/MM/YYYY', undefined, utcDay);
export const formatUTCToLocalNaturalDate = pattern('DD MMM YYYY', 'YYYY年MMMDD日', utcDay);
export const formatLocalNaturalDate = formatShortDateNaturalSpace;
export const formatLocalNaturalDateWithDay = pattern('ddd DD MMM YYYY', 'YYYY年MMMDD日 dddd');

export const formatDayInFull = pattern('dddd DD/MM/YYYY');

/** The month of a calendar. */
export const formatMonth = pattern('MMMM YYYY', 'YYYY年M月');

export const formateShortTime = pattern('hh:mma', 'ahh:mm');
export const getTimeOnlyFromISODate = formateShortTime;
/** Lines don't break within it. Numbers and times stay whole, or screen readers would say their digits one by one. */
const unbroken = (text: string) => text.match(/[\w:]+|[^\w:]/g)?.join('\uFEFF') ?? '';
const toSpan = (texts: string[]) => texts.filter(Boolean).join(' - ');
/** Its line breaks between the two times, never within 下午02:00. */
export const formatTimeSpan = (...times: [start: DateValue, end: DateValue]) =>
  toSpan(times.map(time => formateShortTime(time).replace(/^\D+\d/, unbroken)));
/** A date whose line breaks before the weekday, never within 星期三. */
export const formatDayInLine = (date: DateValue) => formatLocalNaturalDateWithDay(date).replace(/[^\s\d]+$/, unbroken);
/** The days on which something begins and ends, each in one piece. */
export const formatDaySpan = (...days: DateValue[]) => toSpan(days.map(date => unbroken(formatLocalNaturalDate(date))));
/** "Mon 04 Jan 2027 08:00am - 09:00am", for a lesson among other words. */
export const formatDayAndTimes = (start: DateValue, end: DateValue) =>
  `${formatDayInLine(start)} ${formatTimeSpan(start, end)}`;

export const formateShortTimeWithTime = pattern('DD MMM  hh:mma', 'MMMDD日  ahh:mm');
export const formatNaturalDateTime = pattern('DD MMM YYYY hh:mma', 'YYYY年MMMDD日 ahh:mm');
export const formatUTCToLocalNaturalDateTime = pattern('DD MMM YYYY hh:mma', 'YYYY年MMMDD日 ahh:mm', utcDay);

/** The same among other words: its time stays in one piece. */
export const formatUTCMomentInLine = (date: DateValue) =>
  formatUTCToLocalNaturalDateTime(date).replace(/\S+$/, unbroken);

/** How forms show a date with its time; the server is told it with a request for a lesson. */
export const getDateTimePattern = () =>
  getLocaleForDateLibrary() === 'en' ? 'DD MMM YYYY, hh:mmA' : 'YYYY-MM-DD hh:mmA';

export const formatDateTime = (date: DateValue) => pattern(getDateTimePattern())(date);

/** The key of a day in the maps that hold slots by day. */
export const getLocalDateOnlyForCalendar = pattern('YYYY-MM-DD');

const monthIn = (read: typeof day) => (date: DateValue, now: Date) => {
  const known = read(date);
  if (known.isSame(day(now), 'month')) return labels.thisMonth;
  if (known.isSame(day(now).subtract(1, 'month'), 'month')) return labels.lastMonth;
  return known.isValid() ? known.format('MMMM YYYY') : '';
};

export const formatMonthYear = monthIn(day);
export const formatUTCToLocalMonthYear = monthIn(utcDay);

const byMonth =
  (month: typeof formatMonthYear) =>
  <Item>(list: Item[] | null | undefined, field: keyof Item, now: Date) =>
    toSections(list, item => month(item[field] as DateValue, now));

// No screen needs what follows: a `PagedList` makes its sections by the month that its `headingOf` gives.

/** The list in sections by the month of this field. */
export const formatSectionListDataByDate = byMonth(formatMonthYear);
export const formatSectionListDataByUTCDate = byMonth(formatUTCToLocalMonthYear);

export const formatShortDateSlash = pattern('DD/MM/YY', 'YYYY/MM/DD');
export const formatLocal24HourMinute = pattern('HH:mm');
export const utcDateToString = (date: DateValue) => utcDay(date).toISOString();
