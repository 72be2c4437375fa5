/** What may stand around an amount, and between its thousands. */
const signs = /^\s*([A-Z]{3}\s+)?([A-Z]*[$¥€£])?|(\s+[A-Z]{3}|\s*%)\s*$|,(?=\d{3}\b)/g;

/**
 * A number as servers write it: also as a text, such as "1,250.00" or "60.00 AUD", or 0 and 1 as false and true. Nothing for
 * anything else.
 */
export function readNumber(value: unknown) {
  const plain = typeof value === 'string' ? value.replace(signs, '').trim() : value;
  const number = plain === '' || typeof plain === 'object' ? NaN : Number(plain);
  return isNaN(number) ? undefined : number;
}

/** An id. The types name them as numbers, but some are words, also such as "12e4", or have more digits than a number keeps. */
export function readId(value: unknown) {
  const word = typeof value === 'string' && value.trim() ? value : undefined;
  const number = word && /[a-z]|\d{16}/i.test(word) ? undefined : readNumber(value);
  return (number ?? word) as number | undefined;
}
