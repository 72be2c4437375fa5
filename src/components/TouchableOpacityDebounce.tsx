import { useRef } from 'react';
import { Touchable, type TouchableProps } from './Touchable';

type TouchableOpacityDebounceProps = Omit<TouchableProps, 'onPress'> & { onPress?: () => void };

const QUIET_TIME = 2000;

/** Takes a press only after two seconds without one, so that a double tap neither pays nor opens a screen twice. */
export function TouchableOpacityDebounce({ onPress, ...rest }: TouchableOpacityDebounceProps) {
  const lastPress = useRef(-QUIET_TIME);

  const press = () => {
    const now = performance.now();
    const isQuiet = now - lastPress.current >= QUIET_TIME;
    lastPress.current = now;
    if (isQuiet) onPress?.();
  };

  return <Touchable {...rest} onPress={press} />;
}
