import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Each scene has a gesture root of its own: the library is large, and the first scene does without. */
export const inGestureRoot = <Props extends object>(Screen: ComponentType<Props>) =>
  function GestureRoot(props: Props) {
    return (
      <GestureHandlerRootView style={styles.scene}>
        <Screen {...props} />
      </GestureHandlerRootView>
    );
  };

const styles = StyleSheet.create({ scene: { flex: 1 } });
