export type Language = 'en' | 'zh-CN' | 'zh-TW';

const languages: Record<string, Language> = {
  en: 'en',
  zh: 'zh-CN',
  'zh-CN': 'zh-CN',
  'zh-Hans': 'zh-CN',
  'zh-TW': 'zh-TW',
  'zh-Hant': 'zh-TW',
};

let current: Language = 'en';
const followers: (() => void)[] = [];

export const getLanguage = () => current;

/** Switches all texts. Called before the first of them is read, so that those kept in initial states follow too. */
export function setLanguage(code: string) {
  current = languages[code] ?? 'en';
  followers.forEach(follow => follow());
}

/** The texts of the current language. A table loads with what reads it first, the sentences only after the first screen. */
export function inCurrentLanguage<Texts extends object>(tables: { en: Texts } & Record<Language, object>): Texts {
  // Spreading a table of this size takes ten times as long.
  const texts = Object.assign({}, tables[current]) as Texts;
  followers.push(() => Object.assign(texts, tables[current]));
  return texts;
}
