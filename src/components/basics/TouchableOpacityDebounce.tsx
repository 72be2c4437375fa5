import { use, useEffect, useRef } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { store } from '@/store';
import { Touchable, type TouchableProps } from './Touchable';

type TouchableOpacityDebounceProps = Omit<TouchableProps, 'onPress'> & { onPress?: () => void };

const QUIET_TIME = 2000;

/**
 * A press counts after two seconds without any, so that an impatient finger neither pays nor opens a screen twice. Who
 * comes back to the screen before that can press again. None counts while a request runs: the loading sign holds touches,
 * but a keyboard gets past it.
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
    if (store.getState().common.loading) return;
    const now = performance.now();
    const isQuiet = now - lastPress.current >= QUIET_TIME;
    lastPress.current = now;
    if (isQuiet) onPress?.();
  };

  return <Touchable {...rest} onPress={press} />;
}
