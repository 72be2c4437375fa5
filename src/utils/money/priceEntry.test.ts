import { finishedPrice, readPrice, typedPrice } from './priceEntry';

const limits = { min: 10, max: 100 };

test.each([
  ['', limits, ''],
  ['5', limits, '5'],
  ['12.', limits, '12.'],
  ['12.345', limits, '12.345'],
  ['150', limits, '100'],
  ['150', { min: 10, max: 85.5 }, '85.5'],
  ['85.5.', { min: 10, max: 85.5 }, '85.5'],
  ['150', {}, '150'],
  ['abc', limits, '10'],
  ['12,5', limits, '12.5'],
  ['1.2.3', limits, '10'],
  ['80。5', limits, '80.5'],
  ['￥60', limits, '60'],
  ['1,250', {}, '1250'],
  ['1,250.5', {}, '1250.5'],
  ['１，０００', { isWhole: true }, '1000'],
  ['1，00', { isWhole: true }, '1.'],
  ['-', limits, '10'],
  ['x', {}, ''],
  ['12.7', { ...limits, isWhole: true }, '12.'],
  ['12.', { ...limits, isWhole: true }, '12.'],
  ['90', { min: 10, max: 85.5, isWhole: true }, '85'],
])('typing "%s" within %j gives "%s"', (text, within, shown) => expect(typedPrice(text, within)).toBe(shown));

test.each([
  ['', limits, '10.00'],
  [undefined, limits, '10.00'],
  ['abc', limits, '10.00'],
  ['5', limits, '10.00'],
  ['12.3', limits, '12.30'],
  [150, limits, '100.00'],
  ['0', limits, '10.00'],
  ['0', { ...limits, canBeZero: true }, '0.00'],
  [0, { ...limits, canBeZero: true }, '0.00'],
  ['', { ...limits, canBeZero: true }, '10.00'],
  ['5', { ...limits, canBeZero: true }, '10.00'],
  ['12.', { ...limits, isWhole: true }, '12'],
  ['', {}, ''],
  ['7', {}, '7.00'],
])('leaving %j within %j gives "%s"', (price, within, shown) => expect(finishedPrice(price, within)).toBe(shown));

test.each([
  ['50', 50],
  ['1,000', 1000],
  ['1,250,000.5', 1250000.5],
  ['12,5', 12.5],
  ['￥1，250。5', 1250.5],
  [' 12.50 ', 12.5],
  ['12.345', NaN],
  ['1,0000', NaN],
  ['', NaN],
  ['-5', NaN],
])('reads "%s" as %d', (text, price) => expect(readPrice(text)).toBe(price));
