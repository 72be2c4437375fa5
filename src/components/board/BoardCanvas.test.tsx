import { act, render } from '@testing-library/react';
import { createDrawing } from '@/utils/board/createDrawing';
import { BoardCanvas } from './BoardCanvas';

jest.mock('@shopify/react-native-skia', () => ({ SkiaPictureView: () => null }));
jest.mock('@/utils/platform/boardContent', () => ({}));
jest.mock('./createPainter', () => ({
  createPainter: () => ({ paint: () => undefined, isBehind: () => false, end: () => undefined }),
}));
jest.mock('@/utils/platform/penPoints', () => jest.requireActual<object>('@/utils/platform/penPoints.ts'));

type Touch = [finger: number, x: number, y: number];

/** One event for each step: the finger that comes, moves or goes, and all that are down then. */
type Step = ['touchstart' | 'touchmove' | 'touchend' | 'touchcancel', changed: Touch, down: Touch[]];

const size = { width: 300, height: 400 };
const hand: Touch = [0, 200, 300];

test.each<[string, Step[], number[][]]>([
  [
    'a hand that rests while the pen draws twice',
    [
      ['touchstart', hand, [hand]],
      ['touchstart', [1, 10, 10], [hand, [1, 10, 10]]],
      [
        'touchmove',
        [0, 201, 300],
        [
          [0, 201, 300],
          [1, 50, 10],
        ],
      ],
      ['touchend', [1, 50, 10], [hand]],
      ['touchstart', [1, 10, 20], [hand, [1, 10, 20]]],
      ['touchmove', [1, 50, 20], [hand, [1, 50, 20]]],
      ['touchend', [1, 50, 20], [hand]],
      ['touchend', hand, []],
    ],
    [
      [10, 10, 50, 10],
      [10, 20, 50, 20],
    ],
  ],
  [
    'a hand that comes down after the pen',
    [
      ['touchstart', [0, 10, 10], [[0, 10, 10]]],
      ['touchmove', [0, 50, 10], [[0, 50, 10]]],
      [
        'touchstart',
        [1, 200, 300],
        [
          [0, 50, 10],
          [1, 200, 300],
        ],
      ],
      [
        'touchmove',
        [1, 210, 300],
        [
          [0, 90, 10],
          [1, 210, 300],
        ],
      ],
      ['touchend', [1, 210, 300], [[0, 90, 10]]],
      ['touchmove', [0, 120, 10], [[0, 120, 10]]],
      ['touchend', [0, 120, 10], []],
    ],
    [[10, 10, 50, 10, 90, 10, 120, 10]],
  ],
  [
    'a hand that comes down just after the pen',
    [
      ['touchstart', [0, 10, 10], [[0, 10, 10]]],
      ['touchmove', [0, 15, 10], [[0, 15, 10]]],
      [
        'touchstart',
        [1, 200, 300],
        [
          [0, 15, 10],
          [1, 200, 300],
        ],
      ],
      [
        'touchmove',
        [0, 50, 10],
        [
          [0, 50, 10],
          [1, 200, 300],
        ],
      ],
      ['touchend', [0, 50, 10], [[1, 200, 300]]],
      ['touchend', [1, 200, 300], []],
    ],
    [[10, 10, 15, 10, 50, 10]],
  ],
  [
    'a dot beside a resting hand',
    [
      ['touchstart', hand, [hand]],
      ['touchstart', [1, 10, 10], [hand, [1, 10, 10]]],
      ['touchend', [1, 10, 10], [hand]],
      ['touchend', hand, []],
    ],
    [[10, 10]],
  ],
  [
    'a stroke that a phone call cuts off',
    [
      ['touchstart', [0, 10, 10], [[0, 10, 10]]],
      ['touchmove', [0, 50, 10], [[0, 50, 10]]],
      ['touchcancel', [0, 50, 10], []],
    ],
    [[10, 10, 50, 10]],
  ],
  [
    'a stroke whose end was never told',
    [
      ['touchstart', [5, 10, 10], [[5, 10, 10]]],
      ['touchmove', [5, 50, 10], [[5, 50, 10]]],
      ['touchstart', [6, 10, 20], [[6, 10, 20]]],
      ['touchmove', [6, 50, 20], [[6, 50, 20]]],
      ['touchend', [6, 50, 20], []],
    ],
    [
      [10, 10, 50, 10],
      [10, 20, 50, 20],
    ],
  ],
])('%s', (_, steps, expected) => {
  const drawn: unknown[] = [];
  const drawing = createDrawing('7', (_, { points }) => {
    drawn.push(points);
  });
  const { container } = render(
    <BoardCanvas
      drawing={drawing}
      size={size}
      color="#000000FF"
      strokeWidth={1}
      scale={1}
      isLocked={false}
      onStrokeEnd={() => {}}
    />,
  );
  const target = container.firstChild!;
  const touch = ([identifier, x, y]: Touch) => ({ identifier, target, clientX: x, clientY: y, pageX: x, pageY: y });
  for (const [type, changed, down] of steps) {
    act(() => {
      target.dispatchEvent(
        Object.assign(new Event(type, { bubbles: true }), {
          touches: down.map(touch),
          changedTouches: [touch(changed)],
        }),
      );
    });
  }
  expect(drawn).toEqual(expected);
});
