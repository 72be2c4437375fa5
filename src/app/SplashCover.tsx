import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Splash } from '@/screens/start/Splash';
import { splashTime } from '@/utils/splashTime';
import { hasNativeDriver } from '@/utils/useAppearing';

/** Keeps the splash in sight for its time while the next scene is drawn behind it. */
export function SplashCover() {
  const [opacity] = useState(() => new Animated.Value(1));
  const [state, setState] = useState<'shown' | 'fading' | 'gone'>('shown');
  useEffect(() => {
    const fade = async () => {
      await splashTime();
      setState('fading');
      Animated.timing(opacity, { toValue: 0, duration: 300, useNativeDriver: hasNativeDriver }).start(() =>
        setState('gone'),
      );
    };
    void fade();
  }, [opacity]);

  if (state === 'gone') return null;
  return (
    <Animated.View pointerEvents={state === 'fading' ? 'none' : 'auto'} style={[StyleSheet.absoluteFill, { opacity }]}>
      <Splash />
    </Animated.View>
  );
}
