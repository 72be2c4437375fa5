import { calculateAge, getAgeGroupString } from './ages';

test.each([
  ['2010-05-02', 9],
  ['2010-05-01', 10],
  ['2020-04-30', 0],
  ['2027-01-01', 0],
])('born on %s one is %d on 1 May 2020', (birthDate, age) => {
  expect(calculateAge(birthDate, new Date(2020, 4, 1))).toBe(age);
});

test.each([
  [8, 12, 'Junior (8-12 years old)'],
  ['18', 0, 'Junior (18 years old and above)'],
  [null, 12, 'Junior (12 years old and below)'],
  [0, '0', 'Junior'],
  [null, null, ''],
])('an age group from %s to %s', (min, max, text) => expect(getAgeGroupString(min, max, 'Junior')).toBe(text));
