import { getLanguage } from '@/i18n/language';

/** The app's language as the servers call it. */
export const getAppLocaleCodeForApi = () =>
  (({ en: 'en', 'zh-CN': 'zh_CN', 'zh-TW': 'zh_TW' }) as const)[getLanguage()];

/** The app's language as the date library calls it. */
export const getLocaleForDateLibrary = () =>
  (({ en: 'en', 'zh-CN': 'zh-cn', 'zh-TW': 'zh-tw' }) as const)[getLanguage()];

const chinaAndNearby = ['Shanghai', 'Chongqing', 'Harbin', 'Kashgar', 'Urumqi', 'Hong_Kong', 'Macau', 'Macao'];

export function isChinaOrNearbyTimezone(name?: string | null) {
  const [region, city] = (name ?? '').split('/');
  return region === 'Asia' && chinaAndNearby.includes(city);
}
