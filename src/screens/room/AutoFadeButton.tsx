import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';
import { hasNativeDriver } from '@/utils/useAppearing';
import { Touchable } from '@/components/basics/Touchable';

type AutoFadeButtonProps = {
  label: string;
  onPress?: () => void;
  /** Keeps it from fading, for what must be seen. */
  isBright?: boolean;
  children: ReactNode;
};

const REST = 0.5;

/** A button over a picture: it lights up when touched and fades again, so that it hides little. */
export function AutoFadeButton({ label, onPress, isBright = false, children }: AutoFadeButtonProps) {
  const [opacity] = useState(() => new Animated.Value(REST));
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const fade = (toValue: number, duration: number) =>
    Animated.timing(opacity, { toValue, duration, useNativeDriver: hasNativeDriver }).start();
  const lightUp = () => {
    clearTimeout(pause.current);
    fade(1, 250);
    pause.current = setTimeout(() => fade(REST, 1000), 3000);
  };

  return (
    <Touchable aria-label={label} onPressIn={lightUp} onPress={onPress}>
      <Animated.View style={{ opacity: isBright ? 1 : opacity }}>{children}</Animated.View>
    </Touchable>
  );
}
