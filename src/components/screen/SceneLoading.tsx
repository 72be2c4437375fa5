import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { navigation } from '@/utils/navigation';
import { Header } from './Header';
import { LoadingShapes } from './LoadingShapes';

/** Fills the screen while a scene's code arrives, with the way back. */
export function SceneLoading() {
  const [hasWayBack] = useState(() => navigation.canGoBack());
  return (
    <View style={styles.screen}>
      {hasWayBack ? <Header /> : null}
      <LoadingShapes of="rows" />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLOR.SYSTEM_EXTRA_LIGHT_GRAY } });
