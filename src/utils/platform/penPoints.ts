import type { GestureResponderEvent } from 'react-native';

/** Where a finger or pen has been since the event before, as x and y in turns, in the units of the view. */
export const penPoints = ({ nativeEvent: { touches } }: GestureResponderEvent, finger: unknown) =>
  touches
    .filter(({ identifier }) => identifier === finger)
    .flatMap(({ locationX, locationY }) => [locationX, locationY]);
