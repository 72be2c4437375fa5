import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { STRING } from '@/constants/values';
import { auth } from '@/reducers/auth';
import { store } from '@/store';
import { currentGroup, startNavigation } from '@/utils/navigation';
import { AlertHost, dropAlerts } from '@/utils/platform/alert';
import { readToken, saveToken } from '@/utils/platform/credentials';
import { readItem, saveItem } from '@/utils/platform/storage';
import { splashTime } from '@/utils/splashTime';
import { loginUserAndSaveTokenV2 } from '@/actions/account/session';
import { delay } from '@/utils/time/durations';
import { initializeAppV2, showSplash } from './startUp';

jest.mock('@/utils/splashTime');

const { PHYSICAL_COUNTRY, UNAUTH_INIT_DATA } = STRING.AS_KEY;

const versionData = { isOutdated: false, forceUpdate: true };
const loginData = {
  versionData,
  location: { country_code: 'AU' },
  initData: { lumarisUrl: 'https://new/api/', chatServerUrl: 'https://new' },
  appSettings: {},
};
const dataOf = (vmxRole: string) => ({ ...loginData, user: { id: 1, vmxRole } });

const away = new NoAnswer('no connection');

/** The server's answers by path; a number or an error is a failure. */
function answer(withToken: unknown, withoutToken: unknown) {
  const answers: Record<string, unknown> = { 'v2/init/auth': withToken, 'v3/init': withoutToken };
  const asked: string[] = [];
  connect(async ({ path }) => {
    asked.push(path);
    const found = answers[path.split('?')[0]] ?? 500;
    if (typeof found === 'number' || found instanceof Error) throw found;
    return found;
  });
  return asked;
}

beforeEach(() => {
  localStorage.clear();
  jest.spyOn(console, 'warn').mockImplementation();
  // There is no screen to move.
  jest.spyOn(console, 'error').mockImplementation();
  startNavigation(() => true);
  render(<AlertHost />);
  // Those that an earlier case has left.
  dropAlerts();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['a teacher', dataOf('Teacher'), 0, 'loggedInTeacher', undefined],
  ['a student', dataOf('Student'), 0, 'loggedInCandidate', undefined],
  ['an administrator', dataOf('LumarisAdmin'), 0, 'loggedInAdmin', undefined],
  ['support staff, who sign in each time', dataOf('Support'), 0, 'preLoggedIn', undefined],
  ['a role without a home', dataOf('Examiner'), 0, 'preLoggedIn', undefined],
  ['an expired session', 401, loginData, 'preLoggedIn', /Your session has expired/],
  ['a failing server', 503, loginData, 'preLoggedIn', /restart the app or log in again. \(503\)/],
  ['an answer without what is needed', new Error('no user'), loginData, 'preLoggedIn', /again. \(no user\)/],
  ['a server that fails altogether', 503, 503, 'preLoggedIn', /Unable to check your app version/],
])('with a token: %s', async (_, withToken, withoutToken, group, alert) => {
  await saveToken('token');
  answer(withToken, withoutToken);
  await store.dispatch(initializeAppV2());
  expect(currentGroup()).toBe(group);
  if (alert) expect(await screen.findByText(alert)).toBeTruthy();
  else expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(await readToken()).toBe(withToken === 401 ? null : 'token');
});

test('the login keeps what the server says for a day when it is away', async () => {
  answer(0, loginData);
  await store.dispatch(initializeAppV2());
  expect(store.getState().common).toMatchObject({
    lumarisUrl: 'https://new/api/',
    physicalCountryCode: 'AU',
    isRefreshCountryFail: false,
  });
  expect(await readItem(PHYSICAL_COUNTRY)).toBe('AU');

  answer(0, 500);
  const cached = (await readItem(UNAUTH_INIT_DATA)) ?? '';
  for (const [cache, chatServerUrl] of [
    [cached, 'https://new'],
    ['{broken', 'http://localhost'],
  ]) {
    startNavigation(() => true);
    await saveItem(UNAUTH_INIT_DATA, cache);
    await store.dispatch(initializeAppV2());
    expect(currentGroup()).toBe('preLoggedIn');
    expect(store.getState().common).toMatchObject({
      isRefreshCountryFail: true,
      chatServerUrl: expect.stringContaining(chatServerUrl),
    });
  }
});

test("a phone that can't give out the token says so on the login", async () => {
  jest.spyOn(Storage.prototype, 'getItem').mockImplementation(() => {
    throw new Error('locked');
  });
  answer(500, loginData);
  await store.dispatch(initializeAppV2());
  expect(currentGroup()).toBe('preLoggedIn');
  expect(await screen.findByText(/log in again. \(locked\)/)).toBeTruthy();
});

/** Seconds until a request is answered, and how. Those after the last of these are answered like that. */
type Replies = [seconds: number, answer: unknown][];
type Course = { isSignedOut?: boolean; home?: Replies; login?: Replies; acts?: Record<number, 'Retry' | 'sign in'> };
const home = { ...dataOf('Student'), user: { id: 1, vmxRole: 'Student', verified: 1 } };
const never = Infinity;
const outdated = { ...loginData, versionData: { isOutdated: true, forceUpdate: true } };

test.each<[title: string, course: Course, seen: Record<number, string>]>([
  ['signed in, and slow', { home: [[22, home]] }, { 18: 'splash Retry', 22: 'loggedInCandidate' }],
  [
    'the first answer comes after another try has begun, which says nothing any more',
    {
      home: [
        [26, home],
        [never, 0],
      ],
      acts: { 20: 'Retry' },
    },
    { 18: 'splash Retry', 20: 'splash', 26: 'loggedInCandidate' },
  ],
  [
    'the second try is answered first',
    {
      home: [
        [50, 503],
        [2, home],
      ],
      acts: { 20: 'Retry' },
    },
    { 18: 'splash Retry', 20: 'splash', 22: 'loggedInCandidate' },
  ],
  [
    'no answer to any of three tries ends no session',
    { home: [[60, away]], acts: { 20: 'Retry', 40: 'Retry' } },
    {
      18: 'splash Retry',
      20: 'splash',
      38: 'splash Retry',
      40: 'splash',
      58: 'splash Retry',
    },
  ],
  [
    'a try that ends without an answer leaves the next one its time',
    {
      home: [
        [60, away],
        [12, home],
      ],
      acts: { 50: 'Retry' },
    },
    { 18: 'splash Retry', 50: 'splash', 62: 'loggedInCandidate' },
  ],
  [
    'a gateway gives up the first try while the second goes on',
    {
      home: [
        [26, 504],
        [12, home],
      ],
      acts: { 20: 'Retry' },
    },
    { 18: 'splash Retry', 20: 'splash', 32: 'loggedInCandidate' },
  ],
  [
    'a line that breaks while another try is offered',
    {
      home: [
        [22, away],
        [1, home],
      ],
      acts: { 30: 'Retry' },
    },
    { 18: 'splash Retry', 30: 'splash', 31: 'loggedInCandidate' },
  ],
  [
    'without a connection at first',
    {
      home: [
        [1, away],
        [1, home],
      ],
      acts: { 30: 'Retry' },
    },
    { 1: 'splash Retry', 30: 'splash', 31: 'loggedInCandidate' },
  ],
  [
    'an expired session, of which both tries hear',
    { home: [[25, 401]], acts: { 20: 'Retry' } },
    { 18: 'splash Retry', 20: 'splash', 25: 'preLoggedIn expired' },
  ],
  [
    'an expired session, and a login that waits for its data',
    { home: [[1, 401]], login: [[29, loginData]] },
    { 18: 'preLoggedIn Retry', 30: 'preLoggedIn expired' },
  ],
  [
    'an outdated version',
    {
      home: [
        [20, outdated],
        [20, home],
      ],
      acts: { 19: 'Retry' },
    },
    { 18: 'splash Retry', 19: 'splash', 20: 'splash out of date' },
  ],
  [
    'signed out, and slow',
    { isSignedOut: true, login: [[25, loginData]], acts: { 20: 'Retry' } },
    { 18: 'preLoggedIn Retry', 20: 'preLoggedIn' },
  ],
  [
    'signed out, and signed in before there is an answer',
    { isSignedOut: true, login: [[never, 0]], acts: { 20: 'Retry', 25: 'sign in' } },
    { 18: 'preLoggedIn Retry', 20: 'preLoggedIn', 25: 'loggedInCandidate' },
  ],
  [
    'signed out, and a server that fails after a while',
    { isSignedOut: true, login: [[25, 503]], acts: { 20: 'Retry' } },
    { 18: 'preLoggedIn Retry', 20: 'preLoggedIn', 38: 'preLoggedIn Retry', 45: 'preLoggedIn Unable to check' },
  ],
  [
    'signed out, a gateway gives up the first try while the second goes on',
    {
      isSignedOut: true,
      login: [
        [26, 504],
        [12, loginData],
      ],
      acts: { 20: 'Retry' },
    },
    { 18: 'preLoggedIn Retry', 20: 'preLoggedIn' },
  ],
  [
    'signed in, a gateway gives up both questions of the first try',
    {
      home: [
        [26, 504],
        [12, home],
      ],
      login: [[0, 504]],
      acts: { 20: 'Retry' },
    },
    { 18: 'splash Retry', 20: 'splash', 32: 'loggedInCandidate' },
  ],
])('what shows second by second: %s', async (_, course, seen) => {
  jest.useFakeTimers();
  if (!course.isSignedOut) await saveToken('token');
  const replies = { 'v2/init/auth': course.home ?? [], 'v3/init': course.login ?? [[0, loginData]] };
  const asked: string[] = [];
  connect(async ({ path }) => {
    const [route] = path.split('?');
    if (!(route in replies)) return home;
    const those = replies[route as keyof typeof replies];
    const [seconds, found] = those[asked.filter(each => each === route).length] ?? those.at(-1);
    asked.push(route);
    if (seconds === never) await new Promise(() => {});
    if (seconds) await delay(seconds * 1000);
    if (typeof found === 'number' || found instanceof Error) throw found;
    return found;
  });
  const shown: typeof seen = {};
  let before = 'splash';
  void store.dispatch(initializeAppV2());
  for (let second = 0; second < 130; second++) {
    await act(() => jest.advanceTimersByTimeAsync(second && 1000));
    if (course.acts?.[second] === 'Retry') fireEvent.click(screen.getByText('Retry'));
    if (course.acts?.[second] === 'sign in') void store.dispatch(loginUserAndSaveTokenV2('new'));
    await act(() => jest.advanceTimersByTimeAsync(0));
    const alert = screen.queryByRole('alertdialog')?.textContent ?? '';
    const [news = ''] = /Retry|\(Exceeded|expired|out of date|Unable to check/.exec(alert) ?? [];
    const now = `${currentGroup()} ${news}`.trim();
    if (now !== before) shown[second] = now;
    before = now;
  }
  expect(shown).toEqual(seen);
});

test('the first launch forgets the token of a former installation and begins with the intro', async () => {
  answer(dataOf('Teacher'), loginData);
  await saveToken('old');
  expect(await store.dispatch(showSplash())).toBe(true);
  expect([await readToken(), currentGroup()]).toEqual([null, 'splash']);
  await saveToken('new');
  expect(await store.dispatch(showSplash())).toBe(false);
  await waitFor(() => expect(currentGroup()).toBe('loggedInTeacher'));
  expect(await readToken()).toBe('new');
});

test('what is asked behind the splash is not asked again, and a failure is told after it', async () => {
  let endSplash = () => {};
  const splash = new Promise<void>(resolve => {
    endSplash = resolve;
  });
  jest.mocked(splashTime).mockReturnValueOnce(splash);
  await saveToken('token');
  const asked = answer(503, loginData);
  const start = store.dispatch(initializeAppV2());
  await waitFor(() => expect(currentGroup()).toBe('preLoggedIn'));
  expect(screen.queryByRole('alertdialog')).toBeNull();

  endSplash();
  await start;
  expect(await screen.findByText(/log in again. \(503\)/)).toBeTruthy();
  expect(asked.map(path => path.split('?')[0])).toEqual(['v2/init/auth', 'v3/init']);
});

test('the login that opened without a connection stays as it was typed once there is one', async () => {
  answer(away, away);
  void store.dispatch(initializeAppV2());
  const retry = await screen.findByText('Retry');
  await waitFor(() => expect(currentGroup()).toBe('preLoggedIn'));
  answer(0, { ...loginData, initData: { lumarisUrl: 'https://back' } });
  fireEvent.click(retry);
  store.dispatch(auth.actions.emailChanged('mia@'));
  await waitFor(() => expect(store.getState().common.lumarisUrl).toBe('https://back'));
  expect([store.getState().auth.email, currentGroup()]).toEqual(['mia@', 'preLoggedIn']);
});

test('a version that is too old goes nowhere', async () => {
  const openStore = jest.spyOn(window, 'open').mockImplementation();
  answer(0, {
    ...loginData,
    versionData: { isOutdated: true, forceUpdate: true, androidDownloadPageLink: 'https://store' },
  });
  await store.dispatch(initializeAppV2());
  fireEvent.click(await screen.findByText('OK'));
  expect(openStore).toHaveBeenCalledWith('https://store', '_blank', 'noopener');
  expect(currentGroup()).toBe('splash');
  expect(await screen.findByText('Update Your App')).toBeTruthy();
});
