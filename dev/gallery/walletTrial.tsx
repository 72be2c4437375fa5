import { lazy, Suspense, useEffect, useState, type ComponentType } from 'react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import './language';
import { store } from '@/store';
import { updateCommonStates } from '@/actions/common';
import { auth } from '@/reducers/auth';
import { user } from '@/reducers/user';
import { getLoginInitData } from '@/api/auth';
import { connectServers } from '@/app/connectServers';
import { Screen } from '@/components/Screen';
import { WalletOverview } from '@/components/WalletOverview';
import { enterGroup, navigation, startNavigation } from '@/utils/navigation';
import { AlertHost } from '@/utils/platform/alert';
import { CardSheet } from '@/utils/platform/CardSheet';
import { KeyboardProvider } from '@/utils/platform/keyboard';

connectServers();
const names = ['WalletSummaryScreen', 'TopUpFundScreen', 'FundTransactionListScreen', 'TopUpPaymentMethodScreen', 'FundTransactionDetailScreen', 'FundWithdrawScreen', 'FundWithdrawPaymentMethodListScreen', 'FundWithdrawAddPaymentMethodScreen', 'ChooseWithdrawalPaymentMethodScreen', 'FundWithdrawalListScreen', 'WithdrawalSummaryScreen'];
const loaders: Record<string, () => Promise<any>> = {
  WalletSummaryScreen: () => import('@/screens/wallet/WalletSummaryScreen'),
  TopUpFundScreen: () => import('@/screens/wallet/TopUpFundScreen'),
  FundTransactionListScreen: () => import('@/screens/wallet/FundTransactionListScreen'),
  TopUpPaymentMethodScreen: () => import('@/screens/wallet/TopUpPaymentMethodScreen'),
  FundTransactionDetailScreen: () => import('@/screens/wallet/FundTransactionDetailScreen'),
  FundWithdrawScreen: () => import('@/screens/wallet/FundWithdrawScreen'),
  FundWithdrawPaymentMethodListScreen: () => import('@/screens/wallet/FundWithdrawPaymentMethodListScreen'),
  FundWithdrawAddPaymentMethodScreen: () => import('@/screens/wallet/FundWithdrawAddPaymentMethodScreen'),
  ChooseWithdrawalPaymentMethodScreen: () => import('@/screens/wallet/ChooseWithdrawalPaymentMethodScreen'),
  FundWithdrawalListScreen: () => import('@/screens/wallet/FundWithdrawalListScreen'),
  WithdrawalSummaryScreen: () => import('@/screens/wallet/WithdrawalSummaryScreen'),
};
const Landing = () => <Screen title="Home" canScroll={false}><WalletOverview /></Screen>;
const scenes: Record<string, ComponentType<any>> = { landingScreen: Landing };
for (const name of names) scenes[name[0].toLowerCase() + name.slice(1)] = lazy(async () => ({ default: (await loaders[name]())[name] }));
const Stack = createNativeStackNavigator();

function Scene({ route }: any) {
  const [One] = useState(() => scenes[route.name]);
  return One ? <GestureHandlerRootView style={{ flex: 1 }}><Suspense><One route={{ ...route, params: route.params ?? {} }} /></Suspense></GestureHandlerRootView> : null;
}

function Trial() {
  useState(() => startNavigation((_, key) => key in scenes));
  const enter = async () => {
    const query = new URLSearchParams(location.search);
    store.dispatch(updateCommonStates({ prop: 'isWXInstalled', value: true }));
    store.dispatch(auth.actions.setToken(query.get('token')!));
    const answer = await getLoginInitData({ deviceInfo: store.getState().common.deviceInfo });
    store.dispatch(user.actions.setUserProfile(answer.user));
    enterGroup('loggedInCandidate');
  };
  useEffect(() => { Object.assign(globalThis, { store }); }, []);
  return (
    <Provider store={store}>
      <SafeAreaProvider><KeyboardProvider>
        <NavigationContainer ref={navigation} onReady={enter}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            {['splashScreen', ...Object.keys(scenes)].map(name => <Stack.Screen key={name} name={name} component={Scene} />)}
          </Stack.Navigator>
        </NavigationContainer>
        <CardSheet />
        <AlertHost />
      </KeyboardProvider></SafeAreaProvider>
    </Provider>
  );
}
registerRootComponent(Trial);
