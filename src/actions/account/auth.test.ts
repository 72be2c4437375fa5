import { connect } from '@/api/endpoint';
import { store } from '@/store';
import { choose } from '@/utils/platform/choose';
import { signOutOfSocialAccounts } from '@/utils/platform/social';
import { enterWithNewPassword, signInWithFB, updateResetPasswordTokenState, validateAndResetPassword } from './auth';

jest.mock('@/utils/platform/choose', () => ({ choose: jest.fn(async () => 'succeeded') }));

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  // There is no screen to move.
  jest.spyOn(console, 'error').mockImplementation();
});

test.each([
  ['one that lacks an e-mail address goes on', async () => ({ noEmail: true }), 1],
  ['after a refusal another one can be chosen', () => Promise.reject(401), 2],
])('Facebook accounts: %s', async (_, answer, times) => {
  await signOutOfSocialAccounts();
  jest.mocked(choose).mockClear();
  connect(answer);
  await store.dispatch(signInWithFB());
  await store.dispatch(signInWithFB());
  expect(choose).toHaveBeenCalledTimes(times);
});

test.each([
  ['as on a phone that the server knows', async () => ({ token: 'of the phone' }), 'of the phone'],
  ["with the reset's own token where there is no other", () => Promise.reject(500), 'of the reset'],
])('a new password leads into the app %s', async (_, signIn, token) => {
  const user = { id: 1, verified: 1, vmxRole: ['Student'] };
  connect(async ({ path }) =>
    path === 'password/reset' ? { token: 'of the reset' } : path === 'token' ? signIn() : { user },
  );
  for (const [prop, value] of Object.entries({
    email: 'mia@example.com',
    password: 'music123',
    confirmPassword: 'music123',
  }))
    store.dispatch(updateResetPasswordTokenState({ prop: prop as 'email', value }));
  expect(await store.dispatch(validateAndResetPassword())).toMatchObject({ mode: 'success' });
  await store.dispatch(enterWithNewPassword());
  expect(store.getState().auth.token).toBe(token);
});
