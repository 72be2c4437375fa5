import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { os } from './platform/device';

export const hasNativeDriver = os !== 'web';

/** `shown` goes to 1 while something appears and back to 0 while it leaves; then `isGone`, and it need not be drawn. */
export function useAppearing(isVisible: boolean, delay = 0) {
  const [shown] = useState(() => new Animated.Value(0));
  const [hasLeft, setLeft] = useState(true);
  if (isVisible && hasLeft) setLeft(false);

  useEffect(() => {
    const animation = Animated.timing(shown, {
      toValue: isVisible ? 1 : 0,
      duration: isVisible ? 200 : 150,
      delay: isVisible ? delay : 0,
      useNativeDriver: hasNativeDriver,
    });
    animation.start(({ finished }) => {
      if (finished && !isVisible) setLeft(true);
    });
    return () => animation.stop();
  }, [isVisible, delay, shown]);

  return { shown, isGone: hasLeft && !isVisible };
}
