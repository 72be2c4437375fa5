import { formatShortNumberCount, numberToAlphabet, padLeft, trimStr } from './text';

test.each([
  [999, '999'],
  [1000, '1k'],
  ['1234', '1.2k'],
  [2_345_678, '2.3m'],
  [5e9, '5b'],
  [1e12, '1000000000000'],
  [null, ''],
])('a count of %s is shown as %s', (count, shown) => {
  expect(formatShortNumberCount(count)).toBe(shown);
});

test.each([
  [1, 'a'],
  [26, 'z'],
  [27, 'aa'],
  [28, 'ab'],
  [703, 'aaa'],
])('%d in letters is %s', (n, letters) => {
  expect(numberToAlphabet(n)).toBe(letters);
});

test('texts are cut and filled to their length', () => {
  expect([trimStr('music', 5), trimStr('music', 3), trimStr('🎻🎹🎺', 2), trimStr(null, 3)]).toEqual([
    'music',
    'mus...',
    '🎻🎹...',
    '',
  ]);
  expect([padLeft(42, 5), padLeft(123456, 5), padLeft(0, 5), padLeft('a', 3, '-')]).toEqual([
    '00042',
    '123456',
    '',
    '--a',
  ]);
});
