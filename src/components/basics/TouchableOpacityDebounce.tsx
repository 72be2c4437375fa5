import { use, useEffect, useRef } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { store } from '@/store';
import { Touchable, type TouchableProps } from './Touchable';

type TouchableOpacityDebounceProps = Omit<TouchableProps, 'onPress'> & { onPress?: () => void };

const QUIET_TIME = 2000;

/**
 * After a press that counts it takes no other for two seconds, so that a double tap neither pays nor opens a screen
 * twice. Who comes back to the screen before that can press again. None counts while a request runs: the loading sign
 * holds touches, but a keyboard gets past it.
 */
export function TouchableOpacityDebounce({ onPress, ...rest }: TouchableOpacityDebounceProps) {
  const lastPress = useRef(-QUIET_TIME);
  const scene = use(NavigationContext);
  useEffect(
    () =>
      scene?.addListener('focus', () => {
        lastPress.current = -QUIET_TIME;
      }),
    [scene],
  );

  const press = () => {
    const now = performance.now();
    if (now - lastPress.current < QUIET_TIME || store.getState().common.loading) return;
    lastPress.current = now;
    onPress?.();
  };

  return <Touchable {...rest} onPress={press} />;
}
