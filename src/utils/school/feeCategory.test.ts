import type { EditedFeeCategory } from '@/api/organisation';
import { changePrice, changeTeacherPrice, inLimits } from './feeCategory';

const limits = { min_fee: 20, max_fee: 400, min_profit_percentage: 5, max_profit_percentage: 50 };
const category = {
  price: '100.00',
  teacherPrice: '70.00',
  profitPercentage: 30,
  params: { ...limits, defaultProfitPercentage: 20 },
} as EditedFeeCategory;

test.each([
  ['a new price leaves the teacher the usual share', changePrice(category, '150'), '150', '120.00', 20],
  ['the same price leaves everything as it was', changePrice(category, '100'), '100', '70.00', 30],
  ['an emptied price shares nothing', changePrice(category, ''), '', '0.00', 0],
  ["the teacher's price gives the commission", changeTeacherPrice(category, '60'), '100.00', '60', 40],
  ['prices within their limits stay', inLimits(category), '100.00', '70.00', 30],
  ['a price too low is raised', inLimits(changePrice(category, '5')), '20.00', '16.00', 20],
  ['a missing price is filled in', inLimits(changePrice(category, '')), '20.00', '16.00', 20],
  ['too much for the teacher', inLimits(changeTeacherPrice(category, '99')), '100.00', '95.00', 5],
  ['too little for the teacher', inLimits(changeTeacherPrice(category, '')), '100.00', '50.00', 50],
])('%s', (_, { price, teacherPrice, profitPercentage }, ...expected) =>
  expect([price, teacherPrice, profitPercentage]).toEqual(expected),
);

test('where the commission is fixed, its share in whole cents is good', () => {
  const params = { ...limits, min_profit_percentage: 20, max_profit_percentage: 20, defaultProfitPercentage: 20 };
  const priced = changePrice({ ...category, params }, '33.33');
  expect(inLimits(priced)).toEqual(priced);
});
