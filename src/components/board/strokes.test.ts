import type { Line } from '@/utils/board/ink';
import { addPoints, areaOn, scaleOn } from './strokes';

const stroke: Line = { color: '#000000FF', width: 10, size: [300, 400], points: [50, 80, 100, 60] };

test('a stroke grows with the board it is shown on', () => {
  expect(scaleOn(600, stroke)).toBe(2);
  expect(areaOn(600, stroke)).toEqual({ left: 90, top: 110, right: 210, bottom: 170 });
});

test('points that lie too close together are left out', () => {
  const points = [10, 10];
  addPoints(points, [10.4, 10, 10.8, 10, 11.26, 10, 11.3, 10.5, 20, 10], 1);
  expect(points).toEqual([10, 10, 11.3, 10, 20, 10]);
});
