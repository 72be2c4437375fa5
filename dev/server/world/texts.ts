export type Lang = 'en' | 'zh_CN' | 'zh_TW';

/** A text that the server knows in English, simplified and traditional Chinese. */
export type Texts = readonly [en: string, simplified: string, traditional: string];

export const inLang = (lang: Lang, texts: Texts) => texts[{ en: 0, zh_CN: 1, zh_TW: 2 }[lang]];
