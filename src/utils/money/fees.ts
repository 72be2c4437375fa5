import { day, type DateValue } from '@/utils/time/day';

/** An amount that was typed is a text. */
type Figure = number | string;

/** The product as on paper: 1.005 * 100 is 100.5, not 100.49999999999999. */
const multiply = (amount: Figure, rate: number) => Number((Number(amount) * rate).toPrecision(12));

/** To whole cents, a half up. */
export const toCents = (amount: number) => Math.round(multiply(amount, 100)) / 100;

/** The amount in another currency, with two decimals. */
export const exchange = (amount: Figure, rate: number) => toCents(multiply(amount, rate)).toFixed(2);

/** A fee that comes on top, given as a fraction of the amount. */
export function feeOn(amount: Figure, rate: number) {
  const fee = toCents(multiply(amount, rate));
  return { fee, withFee: (Number(amount) + fee).toFixed(2) };
}

/** A fee that is taken off, given as a fraction of the amount. It and the rest are rounded each by itself. */
export function feeOff(amount: Figure, rate: number) {
  const fee = Number(amount) * rate;
  return {
    fee,
    shownFee: fee.toFixed(2),
    percentage: (rate * 100).toFixed(2),
    withoutFee: (Number(amount) - fee).toFixed(2),
  };
}

export const isWithin = (amount: Figure, min: number, max: number) =>
  amount !== '' && Number(amount) >= min && Number(amount) <= max;

const priceOf = (minutes: number, amount: number, perMinutes: number) => (amount * minutes) / perMinutes;

type Priced = { duration: number; minDuration: number; price: { totalFee: number } };

/** What chosen times cost together, each in whole cents; its price pays for its `minDuration`. The discount is in percent. */
export const totalOf = (times: readonly Priced[], discount = 0) =>
  toCents(
    times.reduce(
      (sum, { duration, minDuration, price }) => sum + toCents(priceOf(duration, price.totalFee, minDuration)),
      0,
    ) *
      (1 - discount / 100),
  );

type Proportion = { amountPerDuration: number; perMinutes: number; startTime: DateValue; endTime: DateValue };

/** What the time from start to end costs by itself, not rounded. No screen uses it: they show the whole cents of `totalOf`. */
export const getAmountByDurationProportion = ({ amountPerDuration, perMinutes, startTime, endTime }: Proportion) =>
  priceOf(day(endTime).diff(startTime, 'minute'), amountPerDuration, perMinutes);
