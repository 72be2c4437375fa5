import { Suspense, useState, type ComponentType } from 'react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { GroupKey, SceneKey } from '@/constants/scenes';
import { updateCommonStates } from '@/actions/common';
import { SceneLoading } from '@/components/SceneLoading';
import { useAppDispatch } from '@/store';
import { connectGroups, currentGroup, currentScene, navigation } from '@/utils/navigation';
import { groups } from './groups';

const Stack = createNativeStackNavigator();

const componentOf = (group: GroupKey, key: SceneKey) => (groups[group] as Partial<Record<SceneKey, ComponentType<object> | null>>)[key];

connectGroups({
  firstScene: group => Object.keys(groups[group])[0] as SceneKey,
  holds: (group, key) => Boolean(componentOf(group, key)),
});

const keys = [...new Set(Object.values(groups).flatMap(group => Object.keys(group)))] as SceneKey[];
const scenes = keys.map(key => <Stack.Screen key={key} name={key} component={Scene} />);

const isLanding = (key?: SceneKey) => key === 'landingScreen';
const isBeforeLogin = (key?: SceneKey) => key === 'splashScreen' || key === 'loginScreen';

/** Every scene of the app in one stack. Which component a key shows depends on the group it was opened in. */
export function AppRouter() {
  const dispatch = useAppDispatch();

  const mirrorScene = () => {
    const scene = currentScene();
    console.log('SCENE:', currentGroup(), scene);
    dispatch(updateCommonStates({ prop: 'currentScene', value: scene ?? '' }));
    if (isLanding(scene) || isBeforeLogin(scene)) dispatch(updateCommonStates({ prop: 'isLoggedInScreen', value: isLanding(scene) }));
  };

  return (
    <NavigationContainer ref={navigation} onReady={mirrorScene} onStateChange={mirrorScene}>
      <Stack.Navigator initialRouteName="splashScreen" screenOptions={{ headerShown: false, gestureEnabled: false }}>
        {scenes}
      </Stack.Navigator>
    </NavigationContainer>
  );
}

function Scene({ route }: { route: { name: string; params?: object } }) {
  const [Screen] = useState(() => componentOf(currentGroup(), route.name as SceneKey));
  if (!Screen) return null;
  return (
    <Suspense fallback={<SceneLoading />}>
      <Screen {...{ route: { ...route, params: route.params ?? {} } }} />
    </Suspense>
  );
}
