import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '@/store';
import { AlertHost } from '@/utils/platform/alert';
import { KeyboardProvider } from '@/utils/platform/keyboard';
import { AppRouter } from './AppRouter';

export function AppRoot() {
  return (
    <Provider store={store}>
      <GestureHandlerRootView style={styles.screen}>
        <SafeAreaProvider>
          <KeyboardProvider>
            <AppRouter />
            <AlertHost />
          </KeyboardProvider>
        </SafeAreaProvider>
      </GestureHandlerRootView>
    </Provider>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
