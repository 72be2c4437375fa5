import { uploadCertificate } from './cert';
import { getChatRoomList } from './chat';
import { connectClient, giveUp, sendAs, unseen } from './client';
import { upload } from '@/utils/platform/files';
import { examBoard, form, platform, returns } from './endpoint';
import { GivenUp, NoAnswer, NoFile } from './failures';
import { markAllNotificationsAsRead } from './notification';

const mockFiles = new Set(['/film.mp4']);
jest.mock('@/utils/platform/files', () => ({
  upload: jest.fn(),
  readHead: async (uri: string) => {
    if (!mockFiles.has(uri)) throw new Error('No such file');
  },
}));

const fund = platform.get('balance', returns<{ balance: number }>);
const changePassword = platform.post('password-update', null, returns<unknown>);
const signIn = platform.post('token', null, returns<unknown>, { token: false });
const getAdminToken = platform.post('admin/token', null, returns<unknown>);
const getPreviousToken = platform.post('admin/previous-token', null, returns<unknown>);

let token: string;
let session: number;
let events: string[];

/** Answers that wait until the test lets them arrive. */
let arrive: ((status: number, newToken?: string, body?: string) => Promise<void>)[];

beforeEach(() => {
  token = 'first';
  session = 1;
  events = [];
  arrive = [];
  connectClient({
    version: '1',
    platform: 'ios',
    country: () => 'AU',
    isInChina: () => false,
    webUrl: () => '',
    videoStoreUrl: () => '',
    token: () => token,
    storeNewToken: newToken => {
      token = newToken;
      events.push(`new token ${newToken}`);
    },
    onSessionExpired: () => events.push('expired'),
    session: () => session,
  });
  globalThis.fetch = jest.fn(
    () =>
      new Promise<Response>(resolve => {
        arrive.push(async (status, newToken, body = '{}') => {
          resolve({
            ok: status < 300,
            status,
            headers: new Headers(newToken ? { Authorization: `Bearer ${newToken}` } : {}),
            text: async () => body,
          } as Response);
          await new Promise(done => setTimeout(done));
        });
      }),
  );
});

const outcome = (request: Promise<unknown>) =>
  request.then(
    value => value,
    (failure: unknown) => failure,
  );

const sentToken = (call: number) => new Headers(jest.mocked(fetch).mock.calls[call][1]?.headers).get('Authorization');

test('a token that comes with an answer serves the next request', async () => {
  const answer = outcome(fund());
  await arrive[0](200, 'second', '\uFEFF {"balance":5} ');
  expect(await answer).toEqual({ balance: 5 });
  void outcome(fund());
  expect([sentToken(0), sentToken(1)]).toEqual(['Bearer first', 'Bearer second']);
});

test('an answer has what its type says', async () => {
  const answer = outcome(getChatRoomList());
  await arrive[0](200, undefined, '{"chatRooms":[null]}');
  expect(await answer).toEqual({ chatRooms: [] });
});

test('only an answer that nobody reads may be empty', async () => {
  const answers = [markAllNotificationsAsRead(), fund()].map(outcome);
  for (const answer of arrive) await answer(200, undefined, '');
  expect(await Promise.all(answers)).toEqual(['', expect.any(SyntaxError)]);
});

test('a request that a renewed token has overtaken is sent again with that', async () => {
  void outcome(fund());
  const overtaken = outcome(fund());
  await arrive[0](200, 'second');
  await arrive[1](401);
  expect(sentToken(2)).toBe('Bearer second');
  await arrive[2](200, undefined, '{"balance":5}');
  expect([await overtaken, events]).toEqual([{ balance: 5 }, ['new token second']]);
});

test.each<[string, number, string | undefined]>([
  ['success', 200, 'of the former user'],
  ['refusal', 401, undefined],
])('a late %s of a former session never comes', async (_, status, newToken) => {
  const listener = jest.fn();
  void outcome(fund()).then(listener);
  token = 'another user';
  session = 2;
  await arrive[0](status, newToken);
  expect([events, listener.mock.calls]).toEqual([[], []]);
});

test('somebody else asks with a token of their own, and keeps it', async () => {
  const other = { token: 'other' };
  void sendAs(other, () => outcome(fund()));
  void outcome(fund());
  expect([sentToken(0), sentToken(1)]).toEqual(['Bearer other', 'Bearer first']);
  await arrive[0](200, 'other, renewed');
  expect([other.token, token]).toEqual(['other, renewed', 'first']);
});

test('a wait can be given up, what loads unseen goes on', async () => {
  globalThis.fetch = jest.fn(
    (_, options) =>
      new Promise<Response>((_resolve, reject) => {
        options?.signal?.addEventListener('abort', () => reject(new Error('aborted')));
      }),
  );
  const answer = outcome(fund());
  void unseen(() => outcome(fund()));
  giveUp();
  expect(await answer).toBeInstanceOf(GivenUp);
  expect(jest.mocked(fetch).mock.calls.map(([, options]) => options?.signal?.aborted)).toEqual([true, false]);
});

test.each<[string, () => Promise<unknown>, string, string[]]>([
  ['an ordinary request', fund, 'first', ['expired']],
  ['a wrong old password', changePassword, 'first', []],
  ['a wrong password at sign-in', signIn, 'first', []],
  ['a request of somebody who is not signed in', fund, '', []],
])('401 for %s', async (_, send, sender, expected) => {
  token = sender;
  const answer = outcome(send());
  await arrive[0](401);
  // The end of the session is told, and nobody waits for more.
  if (!expected.length) expect(await answer).toBe(401);
  expect(events).toEqual(expected);
});

test.each([
  ['a sign-in', signIn],
  ['a staff identity', getAdminToken],
  ['the way back from it', getPreviousToken],
])('the token that comes with %s is not taken for the own one', async (_, send) => {
  void outcome(send());
  await arrive[0](200, 'of another account');
  expect(events).toEqual([]);
});

test.each([
  ['out of reach', () => Promise.reject(new TypeError('Network request failed'))],
  [
    'lost on the way',
    async () =>
      ({
        ok: true,
        status: 200,
        headers: new Headers(),
        text: () => Promise.reject(new TypeError('Connection lost')),
      }) as unknown as Response,
  ],
])('a server that is %s gives no answer', async (_, reach) => {
  globalThis.fetch = jest.fn(reach);
  expect(await outcome(fund())).toBeInstanceOf(NoAnswer);
});

test.each([
  ['/film.mp4', NoAnswer],
  ['/deleted.mp4', NoFile],
])('an upload of %s that breaks off is told from one whose file is gone', async (uri, failure) => {
  jest.mocked(upload).mockRejectedValue(new TypeError('Network request failed'));
  const send = platform.upload('video', () => form({ film: { uri, name: 'a', type: 'video/mp4' } }), returns<unknown>);
  expect(await outcome(send({}))).toBeInstanceOf(failure);
});

test('the server of certificates is told in which language to answer', async () => {
  jest.mocked(upload).mockResolvedValue({ status: 200, body: '{}' } as never);
  await uploadCertificate({ achievementTypeId: 1, remarks: '', filePath: '/proof.jpg' });
  expect(jest.mocked(upload).mock.lastCall?.[0]).toMatch(/certificate\?lang=en&api_plat=mobile$/);
});

test('a value from outside stays inside its part of the address', async () => {
  const find = examBoard.get('teacher/{name}/exist?code={code}&page={page?}', returns<unknown>);
  void outcome(find({ name: 'a/b?c', code: '1&admin=1' }));
  void outcome(find({ name: 'a', code: '..' }));
  expect(jest.mocked(fetch).mock.calls.map(([url]) => url)).toEqual([
    expect.stringMatching(/\/teacher\/a%2Fb%3Fc\/exist\?code=1%26admin%3D1&lang=en&api_plat=mobile$/),
    expect.stringMatching(/\/teacher\/a\/exist\?code=\.\.&/),
  ]);
  expect(await outcome(find({ name: '..', code: 1 }))).toBeInstanceOf(Error);
});
