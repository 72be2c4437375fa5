import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { ZoomableView, type Zoom } from './ZoomableView';

type Finger = [x: number, y: number];

/** Moves fingers over the content and lifts them. A step with fewer of them than before means that some were lifted. */
function gesture(...steps: Finger[][]) {
  const content = screen.getByText('sheet');
  const touch = ([x, y]: Finger, identifier = 0) => ({
    identifier,
    target: content,
    clientX: x,
    clientY: y,
    pageX: x,
    pageY: y,
  });
  let down = 0;
  for (const fingers of [...steps, []]) {
    const type = fingers.length > down ? 'touchstart' : fingers.length < down ? 'touchend' : 'touchmove';
    down = fingers.length;
    const touches = fingers.map(touch);
    act(() => {
      content.dispatchEvent(
        Object.assign(new Event(type, { bubbles: true }), {
          touches,
          changedTouches: down ? touches : [touch([0, 0])],
        }),
      );
    });
  }
}

test.each<[string, boolean, Finger[][][], Zoom]>([
  ['one finger moves', true, [[[[10, 10]], [[30, 50]]]], { scale: 1, offsetX: 20, offsetY: 40 }],
  [
    'two fingers scale and move nothing',
    true,
    [
      [
        [
          [100, 100],
          [200, 100],
        ],
        [
          [80, 150],
          [280, 150],
        ],
      ],
    ],
    { scale: 2, offsetX: 0, offsetY: 0 },
  ],
  [
    'the content follows the finger at any scale',
    true,
    [
      [
        [
          [100, 0],
          [200, 0],
        ],
        [
          [50, 0],
          [250, 0],
        ],
      ],
      [[[0, 0]], [[100, 0]]],
    ],
    { scale: 2, offsetX: 50, offsetY: 0 },
  ],
  [
    'a scale beyond the bounds is refused, not cut',
    true,
    [
      [
        [
          [100, 0],
          [200, 0],
        ],
        [
          [100, 0],
          [400, 0],
        ],
        [
          [100, 0],
          [900, 0],
        ],
      ],
    ],
    { scale: 3, offsetX: 0, offsetY: 0 },
  ],
  [
    'lifting one finger does not make it jump',
    true,
    [
      [
        [
          [100, 0],
          [200, 0],
        ],
        [
          [50, 0],
          [250, 0],
        ],
        [[250, 0]],
        [[260, 0]],
        [[270, 0]],
      ],
    ],
    { scale: 2, offsetX: 5, offsetY: 0 },
  ],
  ['nothing moves while it is off', false, [[[[10, 10]], [[30, 50]]]], { scale: 1, offsetX: 0, offsetY: 0 }],
])('%s', (_, scalable, gestures, expected) => {
  const onScaleChange = jest.fn();
  render(
    <ZoomableView minScale={1} maxScale={5} scalable={scalable} onScaleChange={onScaleChange}>
      <Text>sheet</Text>
    </ZoomableView>,
  );
  gestures.forEach(steps => gesture(...steps));
  expect(onScaleChange).toHaveBeenCalledTimes(gestures.length);
  expect(onScaleChange).toHaveBeenLastCalledWith(expected);
});

test('a fitted one leaves single fingers to what it lies in, and goes back to its own size', () => {
  const onScaleChange = jest.fn();
  render(
    <ZoomableView isFitted minScale={1} maxScale={5} onScaleChange={onScaleChange}>
      <Text>sheet</Text>
    </ZoomableView>,
  );
  gesture([[10, 10]], [[60, 10]]);
  expect(onScaleChange).not.toHaveBeenCalled();
  gesture(
    [
      [100, 0],
      [200, 0],
    ],
    [
      [98, 0],
      [202, 0],
    ],
  );
  expect(onScaleChange).toHaveBeenLastCalledWith({ scale: 1, offsetX: 0, offsetY: 0 });
});
