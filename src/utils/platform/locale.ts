import { getCalendars, getLocales } from 'expo-localization';

/** The phone's interface language as a tag such as "zh-Hans-CN". */
export const getInterfaceLanguage = () => getLocales()[0]?.languageTag ?? 'en';

/** The name of the phone's time zone, such as "Asia/Shanghai". */
export const getTimeZone = () => getCalendars()[0]?.timeZone ?? '';
