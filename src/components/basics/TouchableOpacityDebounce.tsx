import { useRef } from 'react';
import { store } from '@/store';
import { Touchable, type TouchableProps } from './Touchable';

type TouchableOpacityDebounceProps = Omit<TouchableProps, 'onPress'> & { onPress?: () => void };

const QUIET_TIME = 2000;

/**
 * Takes a press only after two seconds without one, so that a double tap neither pays nor opens a screen twice. None
 * counts while a request runs: the loading sign holds touches, but a keyboard gets past it.
 */
export function TouchableOpacityDebounce({ onPress, ...rest }: TouchableOpacityDebounceProps) {
  const lastPress = useRef(-QUIET_TIME);

  const press = () => {
    if (store.getState().common.loading) return;
    const now = performance.now();
    const isQuiet = now - lastPress.current >= QUIET_TIME;
    lastPress.current = now;
    if (isQuiet) onPress?.();
  };

  return <Touchable {...rest} onPress={press} />;
}
