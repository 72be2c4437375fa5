import type { AppleAccount } from './appleAccount';
import { choose } from './choose';

/** Each sign-in ends as the person chooses: with a token that the stand-in server knows, with null, or with a failure. */
async function ask(service: string, token: string) {
  const outcome = await choose(service);
  if (outcome === 'failed') throw new Error(`${service} failed.`);
  return outcome === 'succeeded' ? token : null;
}

/** As on phones, an account that has signed in stays known until it is signed out. */
let facebookToken: string | null = null;

export async function getFacebookToken() {
  if (facebookToken) return facebookToken;
  const outcome = await choose('Facebook', {
    succeeded: 'Succeeded',
    withoutEmail: 'Succeeded, no e-mail',
    cancelled: 'Cancelled',
    failed: 'Failed',
  });
  if (outcome === 'failed') throw new Error('Facebook failed.');
  facebookToken = { succeeded: 'facebook-token', withoutEmail: 'facebook-token-without-email', cancelled: null }[
    outcome
  ];
  return facebookToken;
}

export const getGoogleToken = () => ask('Google', 'google-token');

export const hasAppleSignIn = true;
export const canSignInWithApple = async () => true;

export async function getAppleAccount(): Promise<AppleAccount | null> {
  const token = await ask('Apple', 'apple-token');
  return token === null
    ? null
    : { user: 'apple-user', fullName: null, identityToken: token, authorizationCode: 'apple-code', email: null };
}

export async function signOutOfSocialAccounts() {
  facebookToken = null;
}
