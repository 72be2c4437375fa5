/** The browser's language as a tag such as "zh-Hans-CN". */
export const getInterfaceLanguage = () => navigator.language;

/** The name of the browser's time zone, such as "Asia/Shanghai". */
export const getTimeZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;
