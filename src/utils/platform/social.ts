import { settings } from '@/constants/settings';
import { os } from './device';
import type { AppleAccount } from './appleAccount';
import { TrackingRefused } from './trackingRefused';

/** An access token for the person's Facebook account, or null if the person gave up. Throws `TrackingRefused`. */
export async function getFacebookToken() {
  const { AccessToken, LoginManager } = await import('react-native-fbsdk-next');
  const known = await AccessToken.getCurrentAccessToken();
  if (known) return known.accessToken;
  if (os === 'ios') {
    const { requestTrackingPermissionsAsync } = await import('expo-tracking-transparency');
    // Without this consent Facebook gives iPhones a token that no server accepts.
    if (!(await requestTrackingPermissionsAsync()).granted) throw new TrackingRefused();
  }
  const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
  return isCancelled ? null : ((await AccessToken.getCurrentAccessToken())?.accessToken ?? null);
}

/** An access token for the person's Google account, or null if the person gave up. */
export async function getGoogleToken() {
  const google = await openGoogle();
  const { type } = await google.signIn();
  return type === 'success' ? (await google.getTokens()).accessToken : null;
}

/** Android signs nobody in or out before it knows the app. */
async function openGoogle() {
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin');
  GoogleSignin.configure({
    webClientId: settings.serverGoogleClientId,
    iosClientId: settings.iosGoogleClientId,
    scopes: ['openid', 'email', 'profile'],
  });
  return GoogleSignin;
}

/** Whether the login offers Apple at all. Old iPhones can't sign in with it all the same. */
export const hasAppleSignIn = os === 'ios';

export async function canSignInWithApple() {
  const { isAvailableAsync } = await import('expo-apple-authentication');
  return isAvailableAsync();
}

/** The person's Apple account, or null if the person gave up or Apple doesn't vouch for the account. */
export async function getAppleAccount(): Promise<AppleAccount | null> {
  const { AppleAuthenticationCredentialState, AppleAuthenticationScope, getCredentialStateAsync, signInAsync } =
    await import('expo-apple-authentication');
  try {
    const { user, fullName, identityToken, authorizationCode, email } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
    });
    const state = await getCredentialStateAsync(user);
    return state === AppleAuthenticationCredentialState.AUTHORIZED
      ? { user, fullName, identityToken, authorizationCode, email }
      : null;
  } catch (failure) {
    if ((failure as { code?: string }).code === 'ERR_REQUEST_CANCELED') return null;
    throw failure;
  }
}

/** Makes Facebook and Google forget the account, so that the next sign-in may choose another. */
export async function signOutOfSocialAccounts() {
  try {
    const { LoginManager } = await import('react-native-fbsdk-next');
    LoginManager.logOut();
    await (await openGoogle()).signOut();
  } catch (failure) {
    console.warn('A social account could not be signed out.', failure);
  }
}
