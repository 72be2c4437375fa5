import { snapPoints } from './snapPoints';

test.each([
  ['a phone upright', { width: 400, height: 800 }, { width: 100, height: 133.3 }, 24, { x: 300, y: 660 }],
  ['the same turned', { width: 800, height: 400 }, { width: 200, height: 266.7 }, 4, { x: 600, y: 120 }],
  ['a box as wide as its parent', { width: 400, height: 800 }, { width: 400, height: 100 }, 2, { x: 0, y: 0 }],
  ['a box wider than its parent', { width: 400, height: 800 }, { width: 500, height: 100 }, 2, { x: -100, y: 0 }],
])('%s', (_, parent, box, count, last) => {
  const points = snapPoints(parent, box);
  expect(points).toHaveLength(count);
  expect(points.at(-1)).toEqual(last);
});
