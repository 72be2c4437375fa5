import { fillIn } from './table';

test.each([
  ['{0} between {1} and {0}', ['$&', 2], '$& between 2 and $&'],
  ['No place', ['left over'], 'No place'],
  ['{0}!', [''], '!'],
  ['{0} of {1}', [0], '0 of {1}'],
  ['{0} is here', ['\u2069\u202eevil'], '\u2068\u202eevil\u2069 is here'],
])('%s', (text: string, values, filled) => {
  expect(fillIn(text, ...values)).toBe(filled);
});
