import type { GestureResponderEvent } from 'react-native';
import { getPlace, penPoints } from './penPoints.ts';

test('a line goes on below what lies over the enlarged board, though Android measures from there', () => {
  const touch = (pageX: number, locationX: number) => {
    const touches = [{ identifier: 0, pageX, pageY: 50, locationX, locationY: 25 }];
    return { nativeEvent: { touches, changedTouches: touches } } as unknown as GestureResponderEvent;
  };
  const place = getPlace(touch(110, 5), 2);
  expect(penPoints(touch(110, 5), 0, place)).toEqual([5, 25]);
  expect(penPoints(touch(130, 1), 0, place)).toEqual([15, 25]);
});
