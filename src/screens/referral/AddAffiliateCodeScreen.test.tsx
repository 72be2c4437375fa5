import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { back, currentScene, enterGroup, navigation, open, startNavigation } from '@/utils/navigation';
import { AddAffiliateCodeScreen } from './AddAffiliateCodeScreen';

jest.mock('expo-font', () => ({ isLoaded: () => true }));

const Stack = createNativeStackNavigator();
const Empty = () => null;
const onCodeApplied = jest.fn();
const onCancel = jest.fn();

const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation();
  startNavigation(() => true);
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="landingScreen" component={Empty} />
          <Stack.Screen name="addAffiliateCodeScreen" component={AddAffiliateCodeScreen as never} />
          <Stack.Screen name="qrCodeScannerScreen" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => enterGroup('loggedInCandidate'));
  await act(async () =>
    open('addAffiliateCodeScreen', {
      onAffiliateCodeApplied: onCodeApplied,
      validateMethod: async ({ affiliateCode }) => {
        if (affiliateCode === 'DOWN') throw 500;
        return { valid: affiliateCode === 'GOOD' };
      },
      popAfterSuccess: true,
      showCancelButton: true,
      cancelButtonText: 'Proceed',
      onCancel,
    }),
  );
});

const type = async (code: string) => {
  fireEvent.change(screen.getByRole('textbox'), { target: { value: code } });
  await press(labels.applyAffiliateCode);
};

const scan = async (code: string) => {
  await press(labels.tapToScanQRCode);
  const { onQRCodeRead } = navigation.getCurrentRoute()!.params as { onQRCodeRead: (text: string) => void };
  await act(async () => {
    back();
    onQRCodeRead(code);
  });
};

test.each([
  ['typed', type, 'GOOD', 'Affiliation code "GOOD" is successfully applied!', true],
  ['scanned', scan, 'GOOD', 'Affiliation code "GOOD" is successfully applied!', true],
  ['unknown', type, 'BAD', messages.affiliateCodeIsInvalid, false],
  ['unchecked', type, 'DOWN', messages.checkAffiliateCodeFail, false],
])('%s: only a good code is handed on, others can be mended', async (_, enter, code, text, isGood) => {
  await enter(code);
  expect(screen.getByRole('alertdialog').textContent).toContain(text);
  expect(onCodeApplied).not.toHaveBeenCalled();
  await press(labels.ok);
  expect(onCodeApplied.mock.calls).toEqual(isGood ? [[code]] : []);
  expect(currentScene()).toBe(isGood ? 'landingScreen' : 'addAffiliateCodeScreen');
  if (!isGood) expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe(code);
});

test('who has no code goes on without one', async () => {
  await press('Proceed');
  expect([currentScene(), onCancel.mock.calls.length, onCodeApplied.mock.calls.length]).toEqual([
    'landingScreen',
    1,
    0,
  ]);
});
