import { isPrice } from '@/utils/form/checks';

type Limits = { min?: number; max?: number; isWhole?: boolean };

const number = /^\s*[+-]?(\d+\.?\d*|\.\d+)\s*$/;

/** The signs of Chinese keyboards, "￥１，２５０。５", as those of others, and without a currency: "1,250.5" */
const plain = (text: string) =>
  text
    .normalize('NFKC')
    .replaceAll('。', '.')
    .replace(/[\s¥$€£₩₫]/g, '');

/** The value of an amount as people write it, such as "1,250.50" or "12,5"; NaN for anything else. */
export function readPrice(text: string) {
  const price = plain(text).replace(/,(\d{1,2})$/, '.$1');
  return isPrice(price) ? Number(price.replaceAll(',', '')) : NaN;
}

const cut = (text: string, isWhole?: boolean) => (isWhole && text ? String(Math.trunc(parseFloat(text))) : text);

const inThousands = /^\d{1,3}(,\d{3})+(\.\d*)?$/;

/** Many regions' keypads have a comma in place of the point. Before three digits it parts the thousands. */
const withPoint = (text: string) => (inThousands.test(text) ? text.replaceAll(',', '') : text.replace(',', '.'));

/** Whether the commas have to stay in sight, or nobody would know what the next digit makes of the amount. */
export const hasThousands = (typed: string) =>
  /^\d{1,3}(,\d{3})*,\d{0,2}$/.test(plain(typed)) || inThousands.test(plain(typed));

/** The amount while it is typed: held below the highest one, and anything but a number becomes the lowest one. */
export function typedPrice(typed: string, { min, max, isWhole }: Limits) {
  const text = withPoint(plain(typed));
  if (!text) return '';
  // Whoever types on after the highest amount has taken its place gets no other one.
  const isHighest = max !== undefined && text.startsWith(String(max));
  if (!number.test(text)) return cut(String((isHighest ? max : min) ?? ''), isWhole);
  if (max !== undefined && Number(text) > max) return cut(String(max), isWhole);
  // The point stays, or the digits after it would make 127 of 12.7.
  return cut(text, isWhole) + (isWhole && text.includes('.') ? '.' : '');
}

/** The amount once its field is left: within the limits, with two decimals. */
export function finishedPrice(
  price: string | number | undefined,
  { min, max, isWhole, canBeZero }: Limits & { canBeZero?: boolean },
) {
  const text = String(price ?? '');
  const value = number.test(text) ? Number(text) : undefined;
  const isKept = value !== undefined && ((value === 0 && canBeZero) || min === undefined || value >= min);
  const kept = isKept ? Math.min(value, max ?? value) : min;
  return cut(kept?.toFixed(2) ?? '', isWhole);
}
