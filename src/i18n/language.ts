import { labels, labelTables } from './labels';
import { messages, messageTables } from './messages';

export type Language = 'en' | 'zh-CN' | 'zh-TW';

const languages: Record<string, Language> = {
  'en': 'en',
  'zh': 'zh-CN', 'zh-CN': 'zh-CN', 'zh-Hans': 'zh-CN',
  'zh-TW': 'zh-TW', 'zh-Hant': 'zh-TW',
};

let current: Language = 'en';

export const getLanguage = () => current;

/** Switches all texts. Called before the first of them is read, so that those kept in initial states follow too. */
export function setLanguage(code: string) {
  current = languages[code] ?? 'en';
  Object.assign(labels, labelTables[current]);
  Object.assign(messages, messageTables[current]);
}
