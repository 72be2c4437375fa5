import { getLanguage } from '@/i18n/language';

const isEnglish = () => getLanguage() === 'en';

/** "Label: value", with the colon of the app's language. */
export const labelled = (label: string, value: string | number) => `${label}${isEnglish() ? ': ' : '：'}${value}`;

/** What there is of them, with commas between. */
export const listed = (...words: readonly (string | null | undefined)[]) =>
  words.filter(Boolean).join(isEnglish() ? ', ' : '，');

/** With something beside it in brackets. */
export const bracketed = (text: string, aside: string | number) =>
  isEnglish() ? `${text} (${aside})` : `${text}（${aside}）`;

const isChinese = (sign: string) => /[\u3000-\u9fff\uff00-\uffef]/.test(sign);
const isNumber = (sign: string) => /\d/.test(sign);

/** One after the other: with a blank, but none between Chinese words, or between one and a number. */
export const inLine = (...words: readonly (string | number)[]) =>
  words.map(String).reduce((line, word) => {
    const ends = [line.slice(-1), word.slice(0, 1)];
    return line + (ends.some(isChinese) && ends.every(end => isChinese(end) || isNumber(end)) ? '' : ' ') + word;
  });

/** What stands between two sentences, or between a word and a link. */
export const gap = () => (isEnglish() ? ' ' : '');
