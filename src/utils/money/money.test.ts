import {
  formatSignedAmount,
  getCurrencySignByCurrencyCode,
  getFeeIndication,
  getFeeIndicationCategory,
  getOutTradeNo,
  getOutTradeNoV2,
} from './money';

test('currencies have their signs', () => {
  expect(['GBP', 'CNY', 'MYR', 'AUD', '', undefined].map(getCurrencySignByCurrencyCode)).toEqual([
    '£',
    '¥',
    'RM',
    '$',
    '$',
    '$',
  ]);
});

test.each([
  ['25.00', 'GBP', '+£25'],
  [-12.5, 'CNY', '-¥12.5'],
  ['0.00', 'USD', '$0'],
  ['', 'USD', '$0'],
])('%j in %s moved as %s', (amount, code, shown) => expect(formatSignedAmount(amount, code)).toBe(shown));

test('fees are shown for half an hour', () => {
  expect(getFeeIndication(45, 'AUD')).toBe('$22 / 30mins');
  expect(getFeeIndication(0, 'AUD')).toBe('N/A');
});

test.each([
  [30, 'Up to £40'],
  [40, 'Up to £100'],
  [100, '£100 and above'],
  [0, 'N/A'],
])('an hourly fee of %d falls into its step', (amount, step) => {
  expect(getFeeIndicationCategory(amount, 'GBP', [20, 40, '100+'])).toBe(step);
});

test("Alipay's order number is found in either form", () => {
  expect(getOutTradeNoV2('{"alipay_trade_app_pay_response":{"out_trade_no":"T1"}}')).toBe('T1');
  expect(getOutTradeNoV2('{}')).toBe('');
  expect(getOutTradeNoV2('paid')).toBe('');
  expect(getOutTradeNo('partner="1"&out_trade_no="T2"&total_fee="3"')).toBe('T2');
});
