import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { connect } from '@/api/endpoint';
import { settings } from '@/constants/settings';
import { store } from '@/store';
import { enterGroup, navigation, open, startNavigation, type SceneParams } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { QrCodeScannerScreen } from './QrCodeScannerScreen';

const camera = { sees: (_text: string) => {} };
jest.mock('@/utils/platform/CodeReader', () => ({
  CodeReader: ({ onRead }: { onRead: typeof camera.sees }) => {
    camera.sees = onRead;
    return null;
  },
}));
jest.mock('@/utils/platform/permissions', () => ({ hasCameraPermission: async () => true }));
jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn() }));
jest.mock('expo-font', () => ({ isLoaded: () => true }));

beforeAll(() => {
  jest.spyOn(console, 'warn').mockImplementation();
});

const Stack = createNativeStackNavigator();
const Empty = () => null;
const Scanner = ({ route }: { route: { params?: object } }) => (
  <QrCodeScannerScreen route={{ params: route.params ?? {} }} />
);

/** Lets the camera see a code for a while. Gives the scenes that are open then, without the first. */
async function scan(text: string, ...[params]: SceneParams<'qrCodeScannerScreen'>) {
  startNavigation(() => true);
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="landingScreen" component={Empty} />
          <Stack.Screen name="qrCodeScannerScreen" component={Scanner as never} />
          <Stack.Screen name="profilePreviewScreen" component={Empty} />
          <Stack.Screen name="schoolProfilePreviewScreen" component={Empty} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await act(async () => enterGroup('loggedInCandidate'));
  await act(async () => open('qrCodeScannerScreen', params));
  for (let times = 0; times < 3; times++) await act(async () => camera.sees(text));
  return navigation
    .getRootState()!
    .routes.slice(1)
    .map(({ name, params }) => [name, params]);
}

const site = settings.webUrl;
const teacher = { onlyFindRole: 'teacher', shouldPromptAddRelation: true } as const;
const learner = { onlyFindRole: 'learner' } as const;

test.each([
  [`${site}t/abcdefghij`, undefined, 'profilePreviewScreen', { tidHashed: 'abcdefgh' }],
  [`${site}exr/a-b`, teacher, 'profilePreviewScreen', { exploredReferralUuid: 'a-b', shouldPromptAddRelation: true }],
  [`${site}s/abc`, learner, 'profilePreviewScreen', { lidHashed: 'abc' }],
  [`${site}school/abc`, undefined, 'schoolProfilePreviewScreen', { orgId: 7 }],
  [`${site}school/abc`, undefined, 'schoolProfilePreviewScreen', { orgId: 7 }, { schoolProfile: { id: 7 } }],
])('%s with %o leads to the profile', async (text, params, scene, found, answer: object = { oid: 7 }) => {
  connect(async () => answer);
  expect(await scan(text, params)).toEqual([[scene, found]]);
});

test.each([
  [`${site}s/abc`, teacher, 'This is not a Teacher profile.'],
  [`${site}school/abc`, learner, 'This is not a Student profile.'],
  ['https://evil.example/t/abc', undefined, null],
  [`${site}video/abc`, undefined, null],
])('%s with %o leads nowhere, and says why once', async (text, params, reason) => {
  jest.mocked(alert).mockClear();
  expect(await scan(text, params)).toEqual([['qrCodeScannerScreen', params]]);
  expect(jest.mocked(alert).mock.calls.map(([, text]) => text)).toEqual(reason ? [reason] : []);
});

test('a school that could not be looked up is tried again once its code has left the view', async () => {
  jest.mocked(alert).mockClear();
  connect(() => Promise.reject(500));
  const school = `${site}school/abc`;
  await scan(school);
  expect(alert).toHaveBeenCalledTimes(1);
  jest.mocked(alert).mock.lastCall![2]![0].onPress!();
  connect(async () => ({ oid: 7 }));
  const start = performance.now();
  const clock = jest.spyOn(performance, 'now');
  const sees = (seconds: number) => {
    clock.mockReturnValue(start + seconds * 1000);
    return act(async () => camera.sees(school));
  };
  for (const seconds of [1, 2, 3, 4]) await sees(seconds);
  expect(navigation.getCurrentRoute()?.name).toBe('qrCodeScannerScreen');
  await sees(7);
  expect(navigation.getCurrentRoute()?.name).toBe('schoolProfilePreviewScreen');
  clock.mockRestore();
});

test('whoever asked for a text gets it once, after the scanner has closed', async () => {
  const scenes: unknown[] = [];
  const onQRCodeRead = (text: string) => scenes.push([text, navigation.getCurrentRoute()?.name]);
  expect(await scan('AFF-1', { onQRCodeRead })).toEqual([]);
  expect(scenes).toEqual([['AFF-1', 'landingScreen']]);
});
