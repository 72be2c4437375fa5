import { useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { retrieveDeviceInfo, updateCommonStates } from '@/actions/common';
import { describe, orNull } from '@/actions/request';
import { loadIcons } from '@/components/basics/Icon';
import { store } from '@/store';
import { back, currentScene } from '@/utils/navigation';
import { AlertHost } from '@/utils/platform/alert';
import { onAppState } from '@/utils/platform/appState';
import { exitApp, onBack } from '@/utils/platform/back';
import { readToken } from '@/utils/platform/credentials';
import { KeyboardProvider } from '@/utils/platform/keyboard';
import { lockToPortrait } from '@/utils/platform/orientation';
import { requestMultipleAndroidPermissions } from '@/utils/platform/permissions';
import { isWeChatInstalled, registerWeChat } from '@/utils/platform/wechat';
import { renewAll } from '@/utils/renewals';
import { AppRouter } from './AppRouter';
import { connectServers } from './connectServers';
import { groups } from './groups';
import { listenToLinks } from './links';
import { listenToPushes } from './push';
import { restartAbroad } from './restartAbroad';
import { SplashCover } from './SplashCover';
import { Windows } from './Windows';

connectServers();
store.dispatch(retrieveDeviceInfo());

/** Without any, nothing would be drawn until the edges are measured, and the splash would vanish for a moment. Browsers know none. */
const noEdges = { frame: { x: 0, y: 0, width: 0, height: 0 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

/** What lasts as long as the app does: the store, the scenes, and what reaches them from outside. */
export function AppShell() {
  useEffect(() => {
    void preparePhone();
    void loadNextScene();
    const stops = [
      onBack(leaveScene),
      listenToLinks(),
      listenToPushes(),
      // What has happened meanwhile reached the phone only.
      onAppState(isInFront => isInFront && (restartAbroad() || renewAll())),
    ];
    return () => stops.forEach(stop => stop());
  }, []);

  return (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics ?? noEdges}>
        <KeyboardProvider>
          <AppRouter />
          <Windows />
          <SplashCover />
          <AlertHost />
        </KeyboardProvider>
      </SafeAreaProvider>
    </Provider>
  );
}

/** What most people see after the splash loads behind it. */
async function loadNextScene() {
  const isSignedIn = await readToken().catch(orNull);
  const next = isSignedIn ? groups.loggedInCandidate.landingScreen : groups.preLoggedIn.loginScreen;
  await Promise.all([next.preload(), loadIcons()]).catch(orNull);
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
