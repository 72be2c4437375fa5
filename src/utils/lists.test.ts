import {
  fillArray,
  formatSectionListDataByInitialLetter,
  insertArrayAscending,
  moveItem,
  paginate,
  pushOrPop,
} from './lists';

test('an item goes into its place, behind equal ones', () => {
  const at = (time: number, name = '') => ({ time: new Date(time), name });
  const array = [at(1), at(3, 'first'), at(5)];
  insertArrayAscending({ item: at(3, 'second'), array, keyForCompare: 'time' });
  insertArrayAscending({ item: at(9), array, keyForCompare: 'time' });
  insertArrayAscending({ item: at(0), array, keyForCompare: 'time' });
  expect(array).toEqual([at(0), at(1), at(3, 'first'), at(3, 'second'), at(5), at(9)]);
});

test('an item is moved to a place before, behind and at the end', () => {
  const list = ['a', 'b', 'c'];
  expect([moveItem(list, 2, 0), moveItem(list, 0, 1), moveItem(list, 0, 2)]).toEqual([
    ['c', 'a', 'b'],
    ['b', 'a', 'c'],
    ['b', 'c', 'a'],
  ]);
});

test('sections stand in the order of their first items', () => {
  const [ben, ann, bea] = [{ name: 'Ben' }, { name: 'Ann' }, { name: 'Bea' }];
  expect(formatSectionListDataByInitialLetter([ben, ann, bea], 'name')).toEqual([
    { key: 'B', data: [ben, bea] },
    { key: 'A', data: [ann] },
  ]);
  expect(formatSectionListDataByInitialLetter(undefined, 'name')).toEqual([]);
});

test('numbers are chosen, filled in and paged', () => {
  expect([pushOrPop([2, 10], 3), pushOrPop([2, 3, 10], 3)]).toEqual([
    [2, 3, 10],
    [2, 10],
  ]);
  expect([fillArray(15, 60, 15), fillArray(2, 1)]).toEqual([[15, 30, 45, 60], []]);
  expect([paginate([1, 2, 3], 2, 1), paginate([1, 2, 3], 2, 2)]).toEqual([[1, 2], [3]]);
});
