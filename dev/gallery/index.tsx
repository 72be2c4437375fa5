import { lazy, Suspense, useEffect, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Provider } from 'react-redux';
import './language';
import { store } from '@/store';
import { back, navigation } from '@/utils/navigation';
import { AlertHost } from '@/utils/platform/alert';
import { KeyboardProvider } from '@/utils/platform/keyboard';

/** One file each, which exports one component that shows its subject in its states. */
const topics: Record<string, () => Promise<Record<string, ComponentType>>> = {
  Agendas: () => import('./Agendas'),
  Basics: () => import('./Basics'),
  BrandHeaders: () => import('./BrandHeaders'),
  Call: () => import('./Call'),
  Carousels: () => import('./Carousels'),
  Choices: () => import('./Choices'),
  Containers: () => import('./Containers'),
  Conversation: () => import('./Conversation'),
  Dialogs: () => import('./Dialogs'),
  Forms: () => import('./Forms'),
  Gifts: () => import('./Gifts'),
  Headers: () => import('./Headers'),
  Invitations: () => import('./Invitations'),
  Lessons: () => import('./Lessons'),
  Lists: () => import('./Lists'),
  People: () => import('./People'),
  Pickers: () => import('./Pickers'),
  Pictures: () => import('./Pictures'),
  Players: () => import('./Players'),
  Profiles: () => import('./Profiles'),
  Sorting: () => import('./Sorting'),
  TabPages: () => import('./TabPages'),
  Referrals: () => import('./Referrals'),
  Smartboard: () => import('./Smartboard'),
  Videos: () => import('./Videos'),
  Widgets: () => import('./Widgets'),
  Windows: () => import('./Windows'),
};

const query = new URLSearchParams(location.search);
const name = query.get('topic') ?? '';
const Topic = topics[name] ? lazy(async () => ({ default: Object.values(await topics[name]())[0] })) : Contents;
const Stack = createNativeStackNavigator();

function Contents() {
  return (
    <View style={styles.contents}>
      {Object.keys(topics).map(topic =>
        ['en', 'zh-CN', 'zh-TW'].map(code => (
          <a key={topic + code} href={`?topic=${topic}&lang=${code}`}>
            {topic} {code}
          </a>
        )),
      )}
    </View>
  );
}

function Gallery() {
  return (
    <GestureHandlerRootView>
      <KeyboardProvider>
        <Provider store={store}>
          <NavigationContainer ref={navigation}>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="gallery" component={Scene} />
              <Stack.Screen name="selectedPhotoPreviewScreen" component={Preview} />
              <Stack.Screen name="selectedPDFPreviewScreen" component={Preview} />
            </Stack.Navigator>
          </NavigationContainer>
          <AlertHost />
        </Provider>
      </KeyboardProvider>
    </GestureHandlerRootView>
  );
}

const Scene = () => (
  <Suspense>
    <Topic />
  </Suspense>
);

/** Takes all that was picked. */
function Preview({ route: { params } }: { route: { params?: object } }) {
  useEffect(() => {
    (params as { onSelect: (chosen: object) => void }).onSelect(params!);
    back();
  }, [params]);
  return null;
}

const styles = StyleSheet.create({ contents: { padding: 24, gap: 12 } });

registerRootComponent(Gallery);
