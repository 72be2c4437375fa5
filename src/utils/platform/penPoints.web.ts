import type { GestureResponderEvent } from 'react-native';

// A browser reports the movements of a whole frame, or of many when it is busy, as one. Only this event tells the points in between.
let passed: PointerEvent[] = [];
const note = (event: PointerEvent) => {
  const between = event.getCoalescedEvents?.() ?? [];
  passed = between.length ? between : [event];
};
window.addEventListener('pointerdown', note, true);
window.addEventListener('pointermove', note, true);

/** A browser tells it at any time. */
export const getPlace = (_event: GestureResponderEvent, _scale: number) => undefined;

/** Where a finger or pen has been since the event before, as x and y in turns, in the units of the view. */
export function penPoints(
  { currentTarget, nativeEvent: { touches } }: GestureResponderEvent,
  finger: unknown,
  _place: unknown,
) {
  const view = currentTarget as unknown as HTMLElement;
  const { left, top, width } = view.getBoundingClientRect();
  const scale = width / view.offsetWidth;
  // With a hand on the screen the points in between could be the hand's.
  if (touches.length > 1)
    return touches
      .filter(({ identifier }) => identifier === finger)
      .flatMap(({ locationX, locationY }) => [locationX / scale, locationY / scale]);
  return passed.flatMap(({ clientX, clientY }) => [(clientX - left) / scale, (clientY - top) / scale]);
}
