import { act, fireEvent, screen } from '@testing-library/react';
import { appDoneLoading, appStartsLoading, updateCommonStates } from '@/actions/common';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { SceneInFront } from '@/components/screen/SceneInFront';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { enterGroup, startNavigation } from '@/utils/navigation';
import { addWindow } from '@/utils/openWindows';
import { AlertHost, dropAlerts } from '@/utils/platform/alert';
import { StartAlerts } from './StartAlerts';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@/utils/splashTime');

const complete = {
  id: 1,
  email: 'a@b.cc',
  firstName: 'Mia',
  lastName: 'Chen',
  vmxRole: ['Student'],
  basic: 0,
  mobile: '0491570001',
  profileStatusId: 0,
  noPassword: false,
};
const texts = {
  mobile: messages.pleaseEnterValidMobileNumber,
  certificate: messages.uploadCertToTeach,
  profile: messages.profileIsIncompleteCompleteNow,
  password: messages.passwordSetup,
  rate: messages.setUpReferenceRate,
};
const pass = (time = 1000) => act(() => jest.advanceTimersByTimeAsync(time));
const shown = () => Object.values(texts).filter(text => screen.queryByText(text));
const onUploadCertificate = jest.fn();

type Place = 'home' | 'own profile' | 'other scene';

const home = (isNewLaunch: boolean, place: Place) => (
  <>
    <SceneInFront value={place !== 'other scene'}>
      <StartAlerts
        isNewLaunch={isNewLaunch}
        isAtProfile={place === 'own profile'}
        onUploadCertificate={onUploadCertificate}
      />
    </SceneInFront>
    <AlertHost />
  </>
);
/** Gives the function that leads the person elsewhere. */
async function land(
  record: object,
  { isForceMobileSetup = true, isNewLaunch = true }: { isForceMobileSetup?: boolean; isNewLaunch?: boolean } = {},
  place: Place = 'home',
) {
  store.dispatch(user.actions.setUserProfile({ ...complete, ...record }));
  store.dispatch(updateCommonStates({ prop: 'appSettings', value: { isForceMobileSetup } }));
  const { rerender } = renderInApp(home(isNewLaunch, place));
  await pass();
  return async (place: Place) => {
    rerender(home(isNewLaunch, place));
    await pass();
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  // There is no screen to move.
  jest.spyOn(console, 'error').mockImplementation();
  startNavigation(() => true);
  enterGroup('loggedInCandidate');
});
afterEach(() => {
  act(dropAlerts);
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const noMobile = { mobile: '' };
const newTeacher = { vmxRole: ['Teacher'], profileStatusId: 0 };

test.each([
  ['a complete student', {}, {}, []],
  [
    'a teacher who lacks everything',
    { ...newTeacher, ...noMobile, noPassword: true, referenceRate: 0 },
    {},
    ['mobile', 'rate'],
  ],
  [
    'an unapproved teacher without a rate',
    { ...newTeacher, noPassword: true, referenceRate: 0 },
    {},
    ['certificate', 'rate'],
  ],
  ['an approved teacher without a password', { ...newTeacher, profileStatusId: 1, noPassword: true }, {}, ['password']],
  ['a basic account after sign-in', { basic: 1, noPassword: true }, {}, ['profile']],
  ['a basic account after a call', { basic: 1, noPassword: true }, { isNewLaunch: false }, []],
  ["a server that doesn't insist on the number", { ...noMobile }, { isForceMobileSetup: false }, []],
] as const)('asks %s for what is missing, one after the other', async (_, record, options, expected) => {
  await land(record, options);
  for (const name of expected) {
    expect(shown()).toEqual([texts[name]]);
    fireEvent.click(screen.queryByText(labels.later) ?? screen.getByText(labels.cancel));
    await pass();
  }
  expect(shown()).toEqual([]);
});

test.each([
  ['saved', async () => ({}), messages.updateMobileNumSuccess, '0491 570 002'],
  ['not saved', () => Promise.reject(500), messages.updateMobileNumFail, ''],
])('goes on after a number that is %s', async (_, answer, result, kept) => {
  connect(answer);
  await land({ ...newTeacher, ...noMobile });
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '0491 570 002' } });
  fireEvent.click(screen.getByText(labels.submit));
  await pass();
  expect(screen.getByText(result)).toBeTruthy();
  expect(store.getState().user.user.mobile).toBe(kept);
  fireEvent.click(screen.getByText(labels.ok));
  await pass();
  expect(shown()).toEqual([texts.certificate]);
  fireEvent.click(screen.getByText(labels.yes));
  expect(onUploadCertificate).toHaveBeenCalled();
});

const answer = async (text: string) => {
  fireEvent.click(screen.getByText(text));
  await pass();
};

test.each(['own profile', 'other scene'] as const)('asks on when the person is back from: %s', async place => {
  const go = await land({ ...newTeacher, referenceRate: 0 });
  fireEvent.click(screen.getByText(labels.yes));
  await go(place);
  expect(shown()).toEqual([]);
  await go('home');
  expect(shown()).toEqual([texts.rate]);
  fireEvent.click(screen.getByText(labels.yes));
  await go(place);
  await go('home');
  expect(shown()).toEqual([]);
});

test('while the number is asked for nothing else is, also after another scene', async () => {
  const go = await land({ ...newTeacher, ...noMobile, noPassword: true, referenceRate: 0 });
  await go('other scene');
  expect(shown()).toEqual([]);
  await go('home');
  expect(shown()).toEqual([texts.mobile]);
  await answer(labels.cancel);
  expect(shown()).toEqual([texts.rate]);
  await answer(labels.cancel);
  await go('other scene');
  await go('home');
  expect(shown()).toEqual([]);
});

const showWait = () => {
  store.dispatch(appStartsLoading());
  return () => void store.dispatch(appDoneLoading());
};
test.each([
  ['an open window', addWindow],
  ['the loading sign', showWait],
])('no question comes over %s', async (_, open) => {
  const close = open();
  await land({ noPassword: true });
  expect(shown()).toEqual([]);
  act(close);
  await pass();
  expect(shown()).toEqual([texts.password]);
});

test('asks for nothing but a rate when a link waits, and for the rest the next time', async () => {
  const link = updateCommonStates({ prop: 'unExecutedDeepLink', value: 'lumarisapp://applink/t/abc' });
  store.dispatch(link);
  await land({ ...newTeacher, ...noMobile, referenceRate: 0 });
  await pass();
  expect(shown()).toEqual([texts.rate]);
  await answer(labels.cancel);
  await land(noMobile);
  expect(shown()).toEqual([texts.mobile]);
});

test('what waited opens also when a lesson has led back to its own page, over the home', async () => {
  const link = updateCommonStates({ prop: 'unExecutedDeepLink', value: 'lumarisapp://applink/t/abc' });
  store.dispatch(link);
  await land({}, {}, 'other scene');
  expect(store.getState().common.unExecutedDeepLink).toBe('');
});
