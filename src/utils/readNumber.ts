/** A number as servers write it: also as a text, such as "1,250.00", or 0 and 1 as false and true. Nothing for anything else. */
export function readNumber(value: unknown) {
  const plain = typeof value === 'string' ? value.trim().replace(/,(?=\d{3}\b)/g, '') : value;
  const number = plain === '' || typeof plain === 'object' ? NaN : Number(plain);
  return isNaN(number) ? undefined : number;
}
