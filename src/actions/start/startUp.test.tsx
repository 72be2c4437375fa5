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
  ['an answer without what is needed', {}, loginData, 'preLoggedIn', /restart the app/],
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

test('a slow answer counts when it comes; one that never does leads to the login', async () => {
  jest.useFakeTimers();
  await saveToken('token');
  for (const [outcome, group] of [
    [dataOf('Student'), 'loggedInCandidate'],
    [away, 'preLoggedIn'],
  ] as const) {
    startNavigation(() => true);
    let end = () => {};
    connect(async ({ path }) => {
      if (path.startsWith('v3')) return loginData;
      await new Promise<void>(resolve => {
        end = resolve;
      });
      if (outcome instanceof Error) throw outcome;
      return outcome;
    });
    void store.dispatch(initializeAppV2());
    await act(() => jest.advanceTimersByTimeAsync(19_000));
    expect([currentGroup(), screen.queryByText('Retry')]).toEqual(['splash', expect.anything()]);
    end();
    await act(() => jest.advanceTimersByTimeAsync(100));
    expect([currentGroup(), screen.queryByText('Retry')]).toEqual([group, null]);
  }
  jest.useRealTimers();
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

test('a start without a connection goes on once there is one: signed in as before, or on the login as it was typed', async () => {
  const tryAgain = async () => {
    fireEvent.click(await screen.findByText('Retry'));
    expect(screen.queryByRole('alertdialog')).toBeNull();
  };
  answer(away, away);
  await store.dispatch(initializeAppV2());
  expect(currentGroup()).toBe('preLoggedIn');
  answer(dataOf('Student'), { ...loginData, initData: { lumarisUrl: 'https://back' } });
  await tryAgain();
  store.dispatch(auth.actions.emailChanged('mia@'));
  await waitFor(() => expect(store.getState().common.lumarisUrl).toBe('https://back'));
  expect(store.getState().auth.email).toBe('mia@');

  startNavigation(() => true);
  await saveToken('token');
  answer(away, away);
  await store.dispatch(initializeAppV2());
  expect(currentGroup()).toBe('splash');
  answer(dataOf('Student'), loginData);
  await tryAgain();
  await waitFor(() => expect(currentGroup()).toBe('loggedInCandidate'));
  expect(await readToken()).toBe('token');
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
