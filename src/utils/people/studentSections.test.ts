import { byFirstName, byLastName, inOrderOfLastNames } from './studentSections';

const people = [
  ['Zoe', 'adams'],
  ['anna', 'Wang'],
  ['Émile', ''],
  ['', 'Brown'],
  ['小雨', '王'],
  ['Amy', 'Adams'],
].map(([FirstName, LastName]) => ({ FirstName, LastName }));
type Sections = { key: string; data: typeof people }[];

test.each<[string, (from: typeof people) => Sections, string[]]>([
  ['first names, as they come', byFirstName, ['Z Zoe', 'A anna Amy', '# Émile 小雨', 'B Brown']],
  ['last names, each letter as it comes', byLastName, ['# Émile 小雨', 'A Zoe Amy', 'B Brown', 'W anna']],
  ['last names in their order', inOrderOfLastNames, [' Émile', 'A Amy', 'B Brown', 'W anna', 'a Zoe', '王 小雨']],
])('people stand under their %s', (_, toSections, expected) => {
  const named = ({ FirstName, LastName }: (typeof people)[number]) => FirstName || LastName;
  expect(toSections(people).map(({ key, data }) => [key, ...data.map(named)].join(' '))).toEqual(expected);
});
