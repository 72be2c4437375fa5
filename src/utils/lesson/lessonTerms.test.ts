import type { LessonOptions } from '@/api/lesson';
import type { MeetSettings } from '@/api/meet';
import { feeToSend, termsOfLesson, termsOfMeet } from './lessonTerms';

const rate = {
  currency_code: 'HKD',
  price_per_duration: 200,
  per_minutes: 30,
  restricted_by_org: true,
  org_name: 'Harbour Academy',
  teacher_paid_per_duration: 160,
};
const meet = (fixed_rate: MeetSettings['fixed_rate']) =>
  termsOfMeet(
    { min_fee: 10, max_fee: 1000, can_set_zero_fee: true, default_duration: 60, fixed_rate } as MeetSettings,
    'AUD',
  );
const lesson = (options: Partial<LessonOptions>) =>
  termsOfLesson(
    { min_fee: 10, max_fee: 1000, can_set_zero_fee: false, durations: [], ...options } as LessonOptions,
    'AUD',
  );

test.each([
  ['typed for a meet', meet(null), '12.5', undefined, '12.50', 'AUD'],
  ['typed for a free meet', meet(null), '0', undefined, '0.00', 'AUD'],
  ["a school's for a meet", meet(rate), '1', 160, 200, 'HKD'],
  ["a teacher's own rate", meet({ ...rate, restricted_by_org: false }), '1', 200, 200, 'HKD'],
  ['typed for a lesson', lesson({ default_currency_code: 'HKD' }), '0', undefined, '10.00', 'AUD'],
  [
    'fixed for a lesson',
    lesson({ price_fixed: true, default_price: 50, fixedDisplayPrice: 40, default_currency_code: 'HKD' }),
    '1',
    40,
    50,
    'HKD',
  ],
  ['fixed at nothing', lesson({ price_fixed: true, default_price: 0 }), '1', 0, 0, 'AUD'],
])('a fee that is %s: what the teacher sees and what is sent', (_, terms, typed, shown, sent, currencyCode) => {
  expect(terms.fixedFee?.shown).toBe(shown);
  expect(feeToSend(terms, typed)).toBe(sent);
  expect(terms.currencyCode).toBe(currencyCode);
});

test.each([
  [45, '45.00'],
  [62.5, '62.50'],
  [0, '100.00'],
  [null, '100.00'],
])('of a default price of %j a fee of %s is proposed: nobody offers free lessons unasked', (default_price, fee) =>
  expect(lesson({ default_price }).defaultFee).toBe(fee),
);
