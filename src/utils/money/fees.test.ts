import { exchange, feeOff, feeOn, getAmountByDurationProportion, isWithin, totalOf } from './fees';

test.each([
  [100, 0, { fee: 0, withFee: '100.00' }],
  [100.5, 0.01, { fee: 1.01, withFee: '101.51' }],
  ['0.30', 0.1, { fee: 0.03, withFee: '0.33' }],
  [5000, 0.029, { fee: 145, withFee: '5145.00' }],
])('the fee on %s at %s', (amount, rate, price) => expect(feeOn(amount, rate)).toEqual(price));

test.each([
  [100, 0, { fee: 0, shownFee: '0.00', percentage: '0.00', withoutFee: '100.00' }],
  ['150.00', 0.02, { fee: 3, shownFee: '3.00', percentage: '2.00', withoutFee: '147.00' }],
  // Both are rounded up from half a cent.
  [100.5, 0.01, { shownFee: '1.01', percentage: '1.00', withoutFee: '99.50' }],
])('the fee off %s at %s', (amount, rate, price) => expect(feeOff(amount, rate)).toMatchObject(price));

test.each([
  [100, 4.7, '470.00'],
  [201, 4.6925, '943.19'],
  [10, 0.9035, '9.04'],
])('%s at a rate of %s is %s', (amount, rate, exchanged) => expect(exchange(amount, rate)).toBe(exchanged));

test.each([
  ['10', true],
  [5000, true],
  ['', false],
  ['9.99', false],
  [5000.01, false],
  ['x', false],
])('"%s" is between 10 and 5000: %s', (amount, isAllowed) => expect(isWithin(amount, 10, 5000)).toBe(isAllowed));

test.each([
  [
    [
      [40, 30, 60],
      [40, 30, 60],
    ],
    160,
  ],
  [[[35.7, 30, 45]], 53.55],
  [[[0.004, 30, 30]], 0],
  [
    [
      [33.333, 30, 30],
      [33.333, 30, 30],
    ],
    66.66,
  ],
  [[], 0],
])('times of %j cost %s', (times, total) => {
  expect(
    totalOf(times.map(([totalFee, minDuration, duration]) => ({ price: { totalFee }, minDuration, duration }))),
  ).toBe(total);
});

test('a part of an hour costs its share, not rounded', () => {
  const hour = { amountPerDuration: 100, perMinutes: 60, startTime: '2026-01-05T10:00:00Z' };
  const amounts = ['11:30:00', '10:50:59'].map(end =>
    getAmountByDurationProportion({ ...hour, endTime: `2026-01-05T${end}Z` }),
  );
  expect(amounts).toEqual([150, 5000 / 60]);
});
