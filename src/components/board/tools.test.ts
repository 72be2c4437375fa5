import { paletteOf, widthsBetween } from './tools';

test.each([
  ['absent', undefined, 0, 9, '#000000'],
  ['empty', [], 0, 9, '#000000'],
  ['not sent yet', '' as const, 0, 9, '#000000'],
  ['shorter than the first choice', [{ color: '#123456' }], 2, 9, '#FF8E00'],
  ['its own', [{ color: '#123456' }, { color: '#654321' }], 1, 2, '#654321'],
])('the palette of a room that is %s', (_, strokeColors, index, count, color) => {
  const palette = paletteOf(strokeColors, index);
  expect(palette.colors).toHaveLength(count);
  expect(palette.color).toBe(color);
});

test.each([
  [1, 28, 3, [1, 4, 7, 10, 13, 16, 19, 22, 25, 28]],
  [2, 10, 4, [2, 6, 10]],
  [5, 10, 0, [5]],
])('widths from %d to %d in steps of %d', (least, most, step, widths) =>
  expect(widthsBetween(least, most, step)).toEqual(widths),
);
