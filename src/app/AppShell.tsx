import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { retrieveDeviceInfo, updateCommonStates } from '@/actions/common';
import { describe } from '@/actions/request';
import { store } from '@/store';
import { back, currentScene } from '@/utils/navigation';
import { AlertHost } from '@/utils/platform/alert';
import { exitApp, onBack } from '@/utils/platform/back';
import { KeyboardProvider } from '@/utils/platform/keyboard';
import { lockToPortrait } from '@/utils/platform/orientation';
import { requestMultipleAndroidPermissions } from '@/utils/platform/permissions';
import { isWeChatInstalled, registerWeChat } from '@/utils/platform/wechat';
import { AppRouter } from './AppRouter';
import { connectServers } from './connectServers';
import { listenToLinks } from './links';
import { listenToPushes } from './push';
import { Windows } from './Windows';

connectServers();

/** What lasts as long as the app does: the store, the scenes, and what reaches them from outside. */
export function AppShell() {
  useEffect(() => {
    store.dispatch(retrieveDeviceInfo());
    void preparePhone();
    // Every scene after the splash needs it, and the splash has time.
    import('./inGestureRoot').catch(() => {});
    const stops = [onBack(leaveScene), listenToLinks(), listenToPushes()];
    return () => stops.forEach(stop => stop());
  }, []);

  return (
    <Provider store={store}>
      {/* Without them nothing is drawn until the phone has measured its edges: a flash after the splash. */}
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <KeyboardProvider>
          <AppRouter />
          <Windows />
          <AlertHost />
        </KeyboardProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

async function preparePhone() {
  await lockToPortrait();
  try {
    await registerWeChat();
    store.dispatch(updateCommonStates({ prop: 'isWXInstalled', value: await isWeChatInstalled() }));
  } catch (error) {
    console.warn('WeChat:', describe(error));
  }
  await requestMultipleAndroidPermissions([
    'WRITE_EXTERNAL_STORAGE',
    'READ_EXTERNAL_STORAGE',
    'CAMERA',
    'RECORD_AUDIO',
  ]);
}

/** The phone's back button where no screen has a use of its own for it. */
function leaveScene() {
  const scene = currentScene();
  if (scene === 'loginScreen' || scene === 'landingScreen') exitApp();
  else back();
  return true;
}
