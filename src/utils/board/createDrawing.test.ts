import type { BoardAction } from './boardActions';
import { createDrawing } from './createDrawing';

const stroke = (id: string, user = '7', at = 1): BoardAction => ({
  event: 'draw',
  data: { id, user, at, color: '#FF0000FF', width: 4, size: [390, 520], points: [10, 10, 20, 20] },
});

function draw(...actions: BoardAction[]) {
  const told: unknown[] = [];
  const drawing = createDrawing('7', (event, { id }) => {
    told.push([event, id]);
  });
  drawing.change(actions);
  return { ...drawing, told, ids: () => drawing.getStrokes().map(({ id }) => id) };
}

test.each([
  ['without points', { points: undefined }],
  ['with half a point', { points: [1, 2, 3] }],
  ['with a point that is no number', { points: [1, null] }],
  ['from a board without a width', { size: [0, 520] }],
  ['without a width', { width: 0 }],
  ['in a colour that is none', { color: 'red' }],
])('a record %s is left out', (_, fault) => {
  const { event, data } = stroke('a');
  expect(draw({ event, data: { ...data, ...fault } }).ids()).toEqual([]);
});

test('undo takes back the own last stroke, whoever drew after it', () => {
  const drawing = draw(stroke('a'), stroke('b', '7', 2), stroke('c', '8', 3));
  drawing.undo();
  expect(drawing.told).toEqual([['undo', 'b']]);
  drawing.change([
    { event: 'undo', data: { id: 'b', at: 4 } },
    { event: 'undo', data: { id: 'a', at: 5 } },
  ]);
  expect([drawing.ids(), drawing.canUndo()]).toEqual([['c'], false]);
});
