import type { GestureResponderEvent } from 'react-native';

/** Where the view stands on the screen, and how far it is enlarged there. */
type Place = { x: number; y: number; scale: number };

/** Told by the first finger as it comes down: once it moves, Android measures from whatever else lies under it. */
export function getPlace({ nativeEvent }: GestureResponderEvent, scale: number): Place {
  const [{ pageX, pageY, locationX, locationY }] = nativeEvent.changedTouches;
  return { x: pageX - locationX * scale, y: pageY - locationY * scale, scale };
}

/** Where a finger or pen has been since the event before, as x and y in turns, in the units of the view. */
export const penPoints = (
  { nativeEvent: { touches } }: GestureResponderEvent,
  finger: unknown,
  { x, y, scale }: Place,
) =>
  touches
    .filter(({ identifier }) => identifier === finger)
    .flatMap(({ pageX, pageY }) => [(pageX - x) / scale, (pageY - y) / scale]);
