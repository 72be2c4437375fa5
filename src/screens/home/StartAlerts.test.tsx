import { act, fireEvent, screen } from '@testing-library/react';
import { updateCommonStates } from '@/actions/common';
import { connect } from '@/api/endpoint';
import { renderInApp } from '@dev/renderInApp';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { enterGroup, startNavigation } from '@/utils/navigation';
import { AlertHost } from '@/utils/platform/alert';
import { StartAlerts } from './StartAlerts';

jest.mock('expo-font', () => ({ isLoaded: () => true }));
jest.mock('@/utils/splashTime');
const mockHome = { isInFront: true };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual<object>('@react-navigation/native'),
  useIsFocused: () => mockHome.isInFront,
}));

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

const home = (isNewLaunch: boolean) => (
  <>
    <StartAlerts isNewLaunch={isNewLaunch} onUploadCertificate={onUploadCertificate} />
    <AlertHost />
  </>
);
async function land(record: object, { isForceMobileSetup = true, isNewLaunch = true } = {}) {
  store.dispatch(user.actions.setUserProfile({ ...complete, ...record }));
  store.dispatch(updateCommonStates({ prop: 'appSettings', value: { isForceMobileSetup } }));
  const { rerender } = renderInApp(home(isNewLaunch));
  await pass();
  return async (isInFront: boolean) => {
    mockHome.isInFront = isInFront;
    rerender(home(isNewLaunch));
    await pass();
  };
}

beforeEach(() => {
  mockHome.isInFront = true;
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  // There is no screen to move.
  jest.spyOn(console, 'error').mockImplementation();
  startNavigation(() => true);
  enterGroup('loggedInCandidate');
});
afterEach(() => {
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

test('whoever has gone on to another scene, or says yes to a question, is asked for the rest when back at home', async () => {
  mockHome.isInFront = false;
  const bring = await land({ ...newTeacher, referenceRate: 0 });
  expect(shown()).toEqual([]);
  await bring(true);
  expect(shown()).toEqual([texts.certificate]);
  fireEvent.click(screen.getByText(labels.yes));
  await pass();
  expect(shown()).toEqual([]);
  await bring(false);
  await bring(true);
  expect(shown()).toEqual([texts.rate]);
});

test('asks for nothing when a link waits, and for the rest the next time', async () => {
  store.dispatch(updateCommonStates({ prop: 'unExecutedDeepLink', value: 'lumarisapp://applink/t/abc' }));
  await land(noMobile);
  expect(shown()).toEqual([]);
  await land(noMobile);
  expect(shown()).toEqual([texts.mobile]);
});
