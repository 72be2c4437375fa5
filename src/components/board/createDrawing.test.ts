import { createDrawing } from './createDrawing';
import type { Stroke } from './strokes';

const stroke = (id: string, user = '7'): Stroke => ({ id, user, color: '#FF0000FF', width: 4, size: [390, 520], points: [10, 10, 20, 20] });

test('a stroke that went over the network is drawn as it was, and only once', () => {
  const drawing = createDrawing();
  const received = { ...JSON.parse(JSON.stringify(stroke('a'))), sessionId: 'room', subSessionId: '1_x', user_id: 7, noPhoto: true };
  drawing.add(received);
  drawing.add({ ...received });
  expect(drawing.getStrokes()).toEqual([received]);
});

test('history that arrives after the latest stroke leaves everybody the same order', () => {
  const drawing = createDrawing();
  const [former, latest] = [stroke('a'), stroke('b')];
  [latest, former, { ...latest }].forEach(drawing.add);
  expect(drawing.getStrokes()).toEqual([former, latest]);
});

test.each([
  ['without points', { points: undefined }],
  ['with half a point', { points: [1, 2, 3] }],
  ['with a point that is no number', { points: [1, null] }],
  ['from a board without a width', { size: [0, 520] }],
  ['without a width', { width: 0 }],
  ['in a colour that is none', { color: 'red' }],
])('a record %s is left out', (_, fault) => {
  const drawing = createDrawing();
  drawing.add({ ...stroke('a'), ...fault });
  expect(drawing.getStrokes()).toEqual([]);
});

test('undo takes back the own last stroke, whoever drew after it', () => {
  const drawing = createDrawing();
  const ids = () => drawing.getStrokes().map(({ id }) => id);
  [stroke('a'), stroke('b'), stroke('c', '8')].forEach(drawing.add);
  expect(drawing.undo('7')).toBe('b');
  drawing.remove('a');
  expect(ids()).toEqual(['c']);
  expect(drawing.undo('7')).toBeUndefined();
  drawing.remove('unknown');
  expect(ids()).toEqual(['c']);
});
