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
