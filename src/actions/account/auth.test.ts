import { connect } from '@/api/endpoint';
import { store } from '@/store';
import { choose } from '@/utils/platform/choose';
import { signOutOfSocialAccounts } from '@/utils/platform/social';
import { signInWithFB } from './auth';

jest.mock('@/utils/platform/choose', () => ({ choose: jest.fn(async () => 'succeeded') }));

test.each([
  ['one that lacks an e-mail address goes on', async () => ({ noEmail: true }), 1],
  ['after a refusal another one can be chosen', () => Promise.reject(401), 2],
])('Facebook accounts: %s', async (_, answer, times) => {
  await signOutOfSocialAccounts();
  jest.mocked(choose).mockClear();
  jest.spyOn(console, 'warn').mockImplementation();
  // There is no screen to move.
  jest.spyOn(console, 'error').mockImplementation();
  connect(answer);
  await store.dispatch(signInWithFB());
  await store.dispatch(signInWithFB());
  expect(choose).toHaveBeenCalledTimes(times);
});
