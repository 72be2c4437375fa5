/** Amounts and rates arrive as numbers or as their texts. */
type Figure = number | string;

/** The product as on paper: 1.005 * 100 is 100.5, not 100.49999999999999. */
const multiply = (one: Figure, other: Figure) => Number((Number(one) * Number(other)).toPrecision(12));

/** To whole cents, a half up. */
const toCents = (amount: number) => Math.round(multiply(amount, 100)) / 100;

/** The amount in another currency, with two decimals. */
export const exchange = (amount: Figure, rate: Figure) => toCents(multiply(amount, rate)).toFixed(2);

/** A fee, given as a fraction of the amount: by itself and as it is shown, added to the amount and taken off it. */
export function feeOn(amount: Figure, rate: Figure) {
  const exact = multiply(amount, rate);
  const fee = toCents(exact);
  return {
    exact,
    fee,
    percentage: multiply(rate, 100).toFixed(2),
    withFee: (Number(amount) + fee).toFixed(2),
    withoutFee: (Number(amount) - fee).toFixed(2),
  };
}

export const isWithin = (amount: Figure, min: Figure, max: Figure) =>
  amount !== '' && Number(amount) >= Number(min) && Number(amount) <= Number(max);

type Priced = { duration: number; minDuration: number; price: { totalFee: number } };

/** What chosen times cost together; the price of each pays for its `minDuration`. */
export const totalOf = (times: readonly Priced[]) =>
  toCents(times.reduce((sum, { duration, minDuration, price }) => sum + (price.totalFee * duration) / minDuration, 0));
