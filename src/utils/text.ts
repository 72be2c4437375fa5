import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';

export const capitalizeFirstLetter = <Text extends string | null | undefined>(text: Text) =>
  text ? text[0].toUpperCase() + text.slice(1) : text;

/** The first `length` characters, with dots when there are more. */
export function trimStr(text: string | null | undefined, length: number) {
  const characters = [...(text ?? '')];
  return characters.length > length ? `${characters.slice(0, length).join('')}...` : characters.join('');
}

/** The value filled up on its left, as in member numbers: 42 becomes "00042". */
export const padLeft = (value: string | number | null | undefined, width: number, fill = '0') =>
  value ? String(value).padStart(width, fill) : '';

/** Counts in letters: a, b, ... z, aa, ab. No screen does. */
export function numberToAlphabet(n: number): string {
  if (n < 1) return '';
  return numberToAlphabet(Math.floor((n - 1) / 26)) + String.fromCharCode(97 + ((n - 1) % 26));
}

/** A count as it fits under an icon: "1.2k" */
export function formatShortNumberCount(value: string | number | null | undefined) {
  const count = parseInt(String(value), 10);
  const short = (unit: number) => Math.round((count / unit) * 10) / 10;
  if (count >= 1e3 && count < 1e6) return fillIn(labels.countThousand, short(1e3));
  if (count >= 1e6 && count < 1e9) return fillIn(labels.countMillion, short(1e6));
  if (count >= 1e9 && count < 1e12) return fillIn(labels.countBillion, short(1e9));
  return String(value ?? '');
}

/** No screen needs it: they fill in the text themselves. */
export const getDurationString = (minutes: number | string) => fillIn(labels.upToMinutes, minutes);
