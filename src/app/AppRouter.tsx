import { Suspense, useRef, useState, type ComponentType } from 'react';
import { LogBox } from 'react-native';
import { NavigationContainer, useIsFocused } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { updateCommonStates } from '@/actions/common';
import { SceneInFront } from '@/components/screen/SceneInFront';
import { SceneLoading } from '@/components/screen/SceneLoading';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import {
  currentGroup,
  currentScene,
  isAtHome,
  navigation,
  startNavigation,
  type GroupKey,
  type SceneKey,
} from '@/utils/navigation';
import { SceneFrame, sceneOptions } from '@/utils/platform/SceneFrame';
import { useStatusBarOptions } from '@/utils/platform/StatusBar';
import { groups } from './groups';
import { restartAbroad } from './restartAbroad';
import { FaultBoundary } from '@/components/screen/FaultBoundary';

type Route = { name: string; params?: object };

// Scenes hand each other functions. That only bars keeping the stack across starts, which the app doesn't do.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

const Stack = createNativeStackNavigator();

const componentOf = (group: GroupKey, key: SceneKey) =>
  (groups[group] as Partial<Record<SceneKey, ComponentType<{ route: Route }>>>)[key];

const keys = new Set(Object.values(groups).flatMap(group => Object.keys(group)));
const scenes = [...keys].map(key => <Stack.Screen key={key} name={key} component={Scene} />);

const fade = { animation: 'fade', animationDuration: 1000 } as const;
/** The call below goes on; phones would take it away with a scene that is covered. */
const over = { presentation: 'transparentModal' } as const;
const transitions: Partial<Record<string, typeof fade | typeof over>> = {
  loginScreen: fade,
  landingScreen: fade,
  liveLessonRoomScreen: fade,
  meetRoomScreen: fade,
  videoCallChatScreen: fade,
  selectedPhotoPreviewScreen: over,
  selectedPDFPreviewScreen: over,
};

/** Every scene of the app in one stack. Which component a key shows depends on the group it was opened in. */
export function AppRouter() {
  const dispatch = useAppDispatch();
  const statusBar = useStatusBarOptions();
  useState(() => startNavigation((group, key) => Boolean(componentOf(group, key))));
  const depth = useRef(0);

  const mirrorScene = () => {
    const scene = currentScene();
    console.log('SCENE:', currentGroup(), scene);
    dispatch(updateCommonStates({ prop: 'currentScene', value: scene ?? '' }));
    const isSignedIn = scene === 'landingScreen';
    if (isSignedIn || scene === 'splashScreen' || scene === 'loginScreen')
      dispatch(updateCommonStates({ prop: 'isLoggedInScreen', value: isSignedIn }));
    // Only on the way back: whoever opens something gets there.
    const newDepth = navigation.getRootState()?.routes.length ?? 0;
    if (isAtHome() && newDepth < depth.current) restartAbroad();
    depth.current = newDepth;
  };

  return (
    <NavigationContainer
      ref={navigation}
      onReady={mirrorScene}
      onStateChange={mirrorScene}
      documentTitle={{ formatter: () => labels.lumaris }}
    >
      <Stack.Navigator
        initialRouteName="splashScreen"
        screenOptions={({ route }) => ({
          headerShown: false,
          gestureEnabled: false,
          ...sceneOptions,
          ...statusBar,
          ...transitions[route.name],
        })}
      >
        {scenes}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

function Scene({ route }: { route: Route }) {
  const [Screen] = useState(() => componentOf(currentGroup(), route.name as SceneKey));
  const freshStarts = useAppSelector(state => state.common.freshStarts);
  const isInFront = useIsFocused();
  if (!Screen) return null;
  return (
    <SceneInFront value={isInFront}>
      <SceneFrame>
        {/* The home's pages begin anew by themselves, so that the one in front stays there. */}
        <FaultBoundary key={route.name === 'landingScreen' ? route.name : freshStarts}>
          <Suspense fallback={<SceneLoading isList={route.name.endsWith('ListScreen')} />}>
            <Screen route={{ ...route, params: route.params ?? {} }} />
          </Suspense>
        </FaultBoundary>
      </SceneFrame>
    </SceneInFront>
  );
}
