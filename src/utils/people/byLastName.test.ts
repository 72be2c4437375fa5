import { byLastName } from './byLastName';

test('people stand under the first letters of their last names', () => {
  const people = [
    ['小雨', '王'],
    ['Anyone', ''],
    ['Zoe', 'adams'],
    ['Mia', 'Wang'],
    ['Amy', 'Adams'],
    ['', ''],
  ].map(([FirstName, LastName]) => ({ FirstName, LastName }));
  const found = byLastName(people).map(({ key, data }) => [key, ...data.map(({ FirstName }) => FirstName)]);
  expect(found).toEqual([
    ['#', '', '小雨'],
    ['A', 'Amy', 'Zoe', 'Anyone'],
    ['W', 'Mia'],
  ]);
});
