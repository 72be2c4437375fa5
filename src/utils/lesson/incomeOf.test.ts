import { incomeOf } from './incomeOf';

test.each([
  ['the fee', {}, 'AUD $45.50'],
  ['the fee of when it was booked', { snapshot_price: 50, snapshot_currency_code: 'CNY' }, 'CNY ¥50.00'],
  ['nothing for a lesson that was free then', { snapshot_price: 0 }, 'AUD $0'],
  ['what nobody knows where no fee is told', { price: null }, ''],
  ['less than the fee where a school shares it', { referralOrgId: 3, referralProfitPercentage: 20 }, 'AUD $36.40'],
  ['all of it where no share is told', { referralRecordId: 3 }, 'AUD $45.50'],
  ['all of it where nobody shares it', { referralProfitPercentage: 20 }, 'AUD $45.50'],
])('a lesson brings its teacher %s', (_, more, shown) => {
  expect(incomeOf({ price: 45.5, currencyCode: 'AUD', ...more })).toBe(shown);
});
