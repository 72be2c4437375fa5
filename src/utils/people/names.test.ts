import { formatName, formatShortName, getFullname, getInitial, initialsOf, isNamed } from './names';

test.each([
  ['John', 'smith', 'John smith', 'John smith', 'John S.', 'Js'],
  ['小明', '王', '王小明', '王小明', '王小明', '王'],
  ['Ming', '王', 'Ming 王', 'Ming 王', 'Ming 王.', '王'],
  ['さくら', 'タナカ', 'さくら タナカ', 'タナカさくら', 'さくら タ.', 'さタ'],
  ['Anna Maria', 'Rossi', 'Anna Maria Rossi', 'Anna Maria Rossi', 'Anna Maria R.', 'AM'],
  ['John', null, 'John', 'John', 'John', 'J'],
  ['', '王芳', '王芳', '王芳', '王芳', '王'],
  [undefined, undefined, '', '', '', ''],
])('%s %s', (firstName, lastName, name, fullName, short, initial) => {
  expect(formatName(firstName, lastName)).toBe(name);
  expect(getFullname(firstName, lastName)).toBe(fullName);
  expect(isNamed(fullName, firstName, lastName)).toBe(true);
  expect(formatShortName(firstName, lastName)).toBe(short);
  expect(getInitial({ firstName, lastName })).toBe(initial);
  expect(initialsOf(name)).toBe(initial);
});
