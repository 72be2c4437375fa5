import * as checks from './checks';

const cases: [check: (text: string) => boolean, accepted: string[], refused: string[]][] = [
  [
    checks.isEmail,
    ['mei.lin@school.edu.au', '"mei lin"@mail.cn', 'a@[10.0.0.1]'],
    ['mei lin@mail.cn', 'mei..lin@mail.cn', 'mei@mail', 'mei@mail.c', 'a@b.com '],
  ],
  [checks.isAlphabeticAndNumeric, ['music-2024', '1a', '£a1'], ['music', '2024']],
  [checks.isAlphanumeric, ['Aa1'], ['', 'a-1', 'é']],
  [
    checks.isAlipayPhoneNumber,
    ['13812345678', '+61412345678', ' 138123'],
    ['13812', '1381234567a', '1234567890123456', '      '],
  ],
  [checks.isABN, ['51824753556'], ['5182475355', '518247535560', '51824753556a']],
  [checks.isPrice, ['5', '1,250', '1250.5', '0.99'], ['', '1,25', '1.', '1.255', '-5']],
  [
    checks.isValidURl,
    [
      'https://lumaris.com',
      'http://a.b-c.studio:80/x/y.html?q=1&r=%20#top',
      'ftp://user:pw@files.cn/',
      'https://192.168.0.1/a',
    ],
    [
      'lumaris.com',
      'HTTPS://lumaris.com',
      'https://lumaris',
      'https://256.1.1.1',
      'https://0.1.1.1',
      'https://lumaris.com/a b',
      'https://lumaris.com/(a)',
    ],
  ],
];

test.each(cases)('%p tells its texts from others', (check, accepted, refused) => {
  expect(accepted.filter(text => !check(text))).toEqual([]);
  expect(refused.filter(check)).toEqual([]);
});

test('only a value without anything to read is empty', () => {
  expect([undefined, null, '', '  \n', '\u3000'].every(checks.isEmptyOrWhiteSpace)).toBe(true);
  expect([0, '0', false].some(checks.isEmptyOrWhiteSpace)).toBe(false);
});
