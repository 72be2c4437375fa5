import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import simplified from 'dayjs/locale/zh-cn';
import traditional from 'dayjs/locale/zh-tw';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import utc from 'dayjs/plugin/utc';
import { getLocaleForDateLibrary } from '@/utils/place/region';

dayjs.extend(advancedFormat);
dayjs.extend(relativeTime);
dayjs.extend(utc);

// The library's own words for a time to come mean "within", not "in", and noon begins for it at eleven.
for (const [locale, future] of [
  [simplified, '%s后'],
  [traditional, '%s後'],
] as const) {
  const { meridiem, relativeTime } = locale as ILocale & { meridiem: (hour: number, minute: number) => string };
  const mended = {
    ...locale,
    meridiem: (hour: number, minute: number) => (hour === 11 ? '上午' : meridiem(hour, minute)),
    relativeTime: { ...relativeTime, future },
  };
  dayjs.locale(mended as ILocale, undefined, true);
}

/** A date, or a text or number that tells one. */
export type DateValue = ConfigType;
export type { Dayjs };

/** A date to reckon with and to show, in the app's language and the phone's time zone. It is invalid for no date. */
export const day = (date: DateValue) => dayjs(date ?? null).locale(getLocaleForDateLibrary());

/** The same from a text that means UTC without saying so. */
export const utcDay = (date: DateValue) =>
  dayjs
    .utc(date ?? null)
    .local()
    .locale(getLocaleForDateLibrary());
