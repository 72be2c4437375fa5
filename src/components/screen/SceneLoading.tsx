import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { navigation } from '@/utils/navigation';
import { useAppearing } from '@/utils/useAppearing';
import { Header } from './Header';
import { LoadingShapes } from './LoadingShapes';
import { Spinner } from '@/components/basics/Spinner';

/** Fills the screen while a scene's code arrives, with the way back. A list shows its rows to come, others a sign after a while. */
export function SceneLoading({ isList }: { isList: boolean }) {
  const [hasWayBack] = useState(() => navigation.canGoBack());
  return (
    <View style={styles.screen}>
      {hasWayBack ? <Header /> : null}
      {isList ? <LoadingShapes of="rows" /> : <Sign />}
    </View>
  );
}

function Sign() {
  const { shown } = useAppearing(true, 1000);
  return (
    <Animated.View style={[styles.sign, { opacity: shown }]}>
      <Spinner size="large" color={COLOR.QUIET_TEXT} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY },
  sign: { padding: space.xl },
});
