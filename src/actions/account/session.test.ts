import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { updateCommonStates } from '@/actions/common';
import { task } from '@/actions/results';
import { STRING } from '@/constants/values';
import { messages } from '@/i18n/messages';
import { chat } from '@/reducers/chat';
import { fund } from '@/reducers/fund';
import { gift } from '@/reducers/gift';
import { store } from '@/store';
import { currentGroup, enterGroup } from '@/utils/navigation';
import { endedSessions, readToken } from '@/utils/platform/credentials';
import { alert, dropAlerts } from '@/utils/platform/alert';
import { readItem, saveItem } from '@/utils/platform/storage';
import { getSearchCriteria } from '@/actions/people/findTeacherByCriteria';
import { enterHome, loginAsAdmin, loginUserAndSaveTokenV2, logoutUser, revokeEnded } from './session';

jest.mock('@/utils/platform/alert', () => ({ alert: jest.fn(), dropAlerts: jest.fn() }));

const { LAST_LOGIN_USER, GIFT, LESSON_EVENT, MSG } = STRING.AS_KEY;

/** What the server answers, by path. */
let answers: Record<string, () => unknown>;
const answerOf = (user: object) => () => ({
  user: { id: 1, verified: 1, vmxRole: ['Student'], ...user },
  initData: {},
  appSettings: {},
});
const login = (token = 'first') => store.dispatch(task(loginUserAndSaveTokenV2(token)));
const settled = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  localStorage.clear();
  jest.spyOn(console, 'warn').mockImplementation();
  // There is no screen to move.
  jest.spyOn(console, 'error').mockImplementation();
  enterGroup('preLoggedIn');
  answers = { 'v2/init/login': answerOf({}), 'token/revoke': () => ({}) };
  connect(async ({ path }) => {
    if (!answers[path]) throw 500;
    return answers[path]();
  });
});
afterEach(() => {
  jest.restoreAllMocks();
});

test.each([
  ['Student', 'loggedInCandidate'],
  [['Student', 'Teacher'], 'loggedInTeacher'],
  [['Support'], 'loggedInSupport'],
  [['LumarisAdmin'], 'loggedInAdmin'],
])('%j lands in %s', async (vmxRole, group) => {
  answers['v2/init/login'] = answerOf({ vmxRole });
  await login();
  expect(currentGroup()).toBe(group);
  expect(await readToken()).toBe('first');
});

test.each([
  ['an unverified account', answerOf({ verified: 0 }), messages.accountIsNotEmailVerified],
  [
    'a teacher awaiting approval',
    answerOf({ verified: 2, vmxRole: ['Teacher'] }),
    messages.teacherAccountIsNotAdminVerified,
  ],
  ['a role without a home', answerOf({ vmxRole: ['Examiner'] }), messages.onlyForCandidateAndTeacher],
  ['missing data', () => Promise.reject(500), messages.somethingWrongPleaseRestartAppOrLoginAgain],
])('%s is told why, and whoever was signed in stays so', async (_, answer, content) => {
  await login();
  answers['v2/init/login'] = answer;
  const revoke = jest.fn();
  answers['token/revoke'] = revoke;
  expect(await login('second')).toMatchObject({ mode: 'error', content });
  expect([store.getState().auth.token, await readToken(), currentGroup()]).toEqual([
    'first',
    'first',
    'loggedInCandidate',
  ]);
  await settled();
  // The phone would get the notifications of the second account.
  expect(revoke).toHaveBeenCalledTimes(1);
});

test.each([
  ['sign-out', () => {}],
  ['change of account', loginAsAdmin],
])('a slow %s leaves the next person signed in', async (_, begin) => {
  await login();
  const { promise, resolve: revoke } = Promise.withResolvers<void>();
  answers['token/revoke'] = () => promise;
  answers['admin/token'] = () => ({ token: 'staff' });
  const change = begin();
  if (change) void store.dispatch(change);
  await settled();
  store.dispatch(logoutUser());
  await login('second');
  revoke();
  await settled();
  expect(store.getState().auth.token).toBe('second');
  expect(await readToken()).toBe('second');
});

test('with a full storage one is signed in, and told what that means', async () => {
  jest.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  await login();
  expect(currentGroup()).toBe('loggedInCandidate');
  expect(alert).toHaveBeenCalledWith('', messages.signInNotKept);
  const [told, dropped] = [alert, dropAlerts].map(action => jest.mocked(action).mock.invocationCallOrder.at(-1)!);
  expect(told).toBeGreaterThan(dropped);
});

test('signing out works without the keychain', async () => {
  await login();
  jest.spyOn(Storage.prototype, 'removeItem').mockImplementation(() => {
    throw new Error('locked');
  });
  store.dispatch(logoutUser());
  await settled();
  expect(currentGroup()).toBe('preLoggedIn');
  expect(store.getState()).toMatchObject({
    auth: { token: '' },
    user: { user: { id: 0 } },
    common: { loading: false },
  });
});

test('a sign-out without a connection is told to the server once there is one, and then never again', async () => {
  await login();
  const revoke = jest.fn(() => Promise.reject(new NoAnswer()));
  answers['token/revoke'] = revoke;
  store.dispatch(logoutUser());
  await settled();
  await store.dispatch(revokeEnded());
  expect(revoke).toHaveBeenCalledTimes(2);
  expect(await readToken()).toBe(null);

  answers['token/revoke'] = revoke.mockImplementation(async () => ({}) as never);
  await store.dispatch(revokeEnded());
  await store.dispatch(revokeEnded());
  expect(revoke).toHaveBeenCalledTimes(3);
});

test.each([
  ['a server that always fails is told ten times', 500, 10],
  ['without a line the telling never ends', new NoAnswer(), 16],
])('of a sign-out: %s', async (_, failure, times) => {
  await login();
  const revoke = jest.fn(() => Promise.reject(failure));
  answers['token/revoke'] = revoke;
  store.dispatch(logoutUser());
  await settled();
  for (let start = 0; start < 15; start++) await store.dispatch(revokeEnded());
  expect(revoke).toHaveBeenCalledTimes(times);
  expect((await endedSessions.read()) === null).toBe(failure === 500);
});

test('a change of account waits for no answer about the former session', async () => {
  await login();
  answers = { ...answers, 'admin/token': () => ({ token: 'staff' }), 'token/revoke': () => new Promise(() => {}) };
  await store.dispatch(loginAsAdmin());
  expect(store.getState().auth.token).toBe('staff');
});

test('a refused change of account changes nothing, another leaves nothing behind', async () => {
  await login();
  store.dispatch(fund.actions.updateFundSummaryState({ prop: 'balance', value: 50 }));
  await store.dispatch(loginAsAdmin());
  expect(store.getState()).toMatchObject({
    auth: { token: 'first' },
    fund: { fundSummary: { balance: 50 } },
    common: { loading: false },
  });

  answers['admin/token'] = () => ({ token: 'staff' });
  answers['v2/init/login'] = answerOf({ id: 3, vmxRole: ['Admin'] });
  await store.dispatch(loginAsAdmin());
  expect(store.getState()).toMatchObject({
    auth: { token: 'staff' },
    fund: { fundSummary: { balance: 0 } },
    common: { loading: false },
  });
  expect(currentGroup()).toBe('loggedInAdmin');
});

test('what is kept of a user is gone for the next one only', async () => {
  const keys = [`${GIFT}@7`, `${LESSON_EVENT}@7`, MSG];
  const kept = async () => [
    ...(await Promise.all(keys.map(readItem))),
    store.getState().gift.isLoading,
    Object.keys(store.getState().chat.talks),
    store.getState().common.unexecutedNotificationLaunch.notification_type_id,
  ];
  await login();
  await Promise.all(keys.map(key => saveItem(key, '[]')));
  store.dispatch(gift.actions.updateGiftState({ prop: 'isLoading', value: true }));
  store.dispatch(chat.actions.hearMessages({ roomId: 'r', told: [] }));
  store.dispatch(logoutUser());
  store.dispatch(updateCommonStates({ prop: 'unexecutedNotificationLaunch', value: { notification_type_id: 4 } }));
  await login();
  expect(await kept()).toEqual(['[]', '[]', '[]', true, ['r'], 4]);
  answers['v2/init/login'] = answerOf({ id: 2 });
  await login();
  // The lesson still stands in the phone's calendar.
  expect(await kept()).toEqual([null, '[]', null, false, [], null]);
  expect(await readItem(LAST_LOGIN_USER)).toBe('2');
});

test('whoever comes home with another currency can look for teachers by its fees', async () => {
  await login();
  const ratesBy = async (hourlyRate: number[]) => {
    answers['search-criteria'] = () => ({ languages: [], subjects: [], regions: [], hourlyRate });
    await store.dispatch(getSearchCriteria());
    return store.getState().findTeacher.searchCriteria?.hourlyRate;
  };
  expect(await ratesBy([30])).toEqual([30]);
  store.dispatch(enterHome({ ...store.getState().user.user, countryId: 'CN' }));
  expect(await ratesBy([100])).toEqual([100]);
});
