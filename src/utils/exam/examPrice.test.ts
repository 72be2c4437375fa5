import { getExamPrice } from './examPrice';

const exam = { paymentAmount: 120, discount: 0, couponType: 0, isSelectCnTranslation: false, cnTranslationFee: 15 };

test.each([
  ['without a coupon', {}, 120],
  ['with an amount off', { discount: 20 }, 100],
  ['with a percentage off, as it comes out', { paymentAmount: 50.5, discount: 15, couponType: 1 }, 42.925],
  ['without the noise of binary fractions', { paymentAmount: 0.3, discount: 0.1 }, 0.2],
  [
    'with the translation, which no percentage makes cheaper',
    { discount: 100, couponType: 1, isSelectCnTranslation: true },
    15,
  ],
  ['never below nothing', { discount: 500, isSelectCnTranslation: true }, 0],
])('an exam %s', (_, more, price) => {
  expect(getExamPrice({ ...exam, ...more })).toBe(price);
});
