import { logoutUser, storeNewToken } from '@/actions/account/session';
import { connectClient } from '@/api/client';
import { settings } from '@/constants/settings';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { getLumarisWebUrl, shouldUserConnectToCNServer } from '@/store/selectors';
import { alert } from '@/utils/platform/alert';
import { appVersion, os } from '@/utils/platform/device';

/** Tells the client who asks and from where, and what becomes of a lost session or connection. */
export const connectServers = () =>
  connectClient({
    version: appVersion,
    platform: os === 'ios' ? 'ios' : 'androidPlaystore',
    country: () => store.getState().common.physicalCountryCode,
    isInChina: () => shouldUserConnectToCNServer(store.getState()),
    webUrl: () => getLumarisWebUrl(store.getState()) || settings.webUrl,
    videoStoreUrl: () => store.getState().common.uploadVideoUrl,
    token: () => store.getState().auth.token,
    session: () => store.getState().auth.session,
    storeNewToken: token => store.dispatch(storeNewToken({ token })),
    onSessionExpired: askToSignInAgain,
  });

let lostSession: number | undefined;

/** Several requests may find at the same time that the session has ended. */
function askToSignInAgain() {
  const { session } = store.getState().auth;
  if (session === lostSession) return;
  lostSession = session;
  alert(labels.error, messages.sessionHasExpiredPleaseRelogin, [
    { text: labels.ok, onPress: () => store.dispatch(logoutUser()) },
  ]);
}
