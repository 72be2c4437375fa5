import { act, renderHook } from '@testing-library/react';
import { ERASER, type ToolChange, type Tools } from './tools';
import { useTools } from './useTools';

const defaults = {
  selectedPenColor: '#000000',
  lastPenColor: '#000000',
  penStrokeWidth: 1,
  eraserStrokeWidth: 28,
  isScalable: false,
  smartboardPanelCollapsed: true,
};
const unchosen: Tools = {
  selectedPenColor: null,
  lastPenColor: null,
  penStrokeWidth: null,
  eraserStrokeWidth: null,
  isScalable: null,
  smartboardPanelCollapsed: null,
};

type Press = 'takePen' | 'takeEraser' | 'takeHand';

test.each<[Press[], object]>([
  [['takePen'], { smartboardPanelCollapsed: false }],
  [['takePen', 'takePen', 'takePen'], { smartboardPanelCollapsed: false }],
  [['takeEraser'], { selectedPenColor: ERASER, strokeWidth: 28, smartboardPanelCollapsed: true }],
  [['takeEraser', 'takeEraser'], { selectedPenColor: ERASER, smartboardPanelCollapsed: false }],
  [['takeEraser', 'takeEraser', 'takePen'], { selectedPenColor: '#000000', smartboardPanelCollapsed: true }],
  [['takeHand', 'takeHand'], { isScalable: true, smartboardPanelCollapsed: true }],
  [['takeHand', 'takePen'], { isScalable: false, smartboardPanelCollapsed: false }],
])('%j', (presses, expected) => {
  const { result } = renderHook(() => useTools({ defaults }));
  presses.forEach(press => act(() => result.current[press]()));
  expect(result.current).toMatchObject(expected);
});

test('what the owner has set counts until the owner changes it', () => {
  const changes: ToolChange[] = [];
  const onToolChange = (change: ToolChange) => {
    changes.push(change);
  };
  const { result, rerender } = renderHook(({ tools }) => useTools({ defaults, tools, onToolChange }), {
    initialProps: { tools: { ...unchosen, selectedPenColor: '#FF0000', isScalable: false } as Tools },
  });

  act(() => result.current.takeColor('#003DFF'));
  expect(changes).toEqual([
    { prop: 'selectedPenColor', value: '#003DFF' },
    { prop: 'lastPenColor', value: '#003DFF' },
  ]);
  expect(result.current).toMatchObject({ selectedPenColor: '#FF0000', lastPenColor: '#003DFF' });
  act(() => result.current.takeHand());
  expect(result.current.isScalable).toBe(false);

  rerender({ tools: unchosen });
  expect(result.current).toMatchObject({ selectedPenColor: '#003DFF', isScalable: true });
});
