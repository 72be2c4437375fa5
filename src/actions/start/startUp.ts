import { Environment } from '@/api/environment';
import { NoAnswer } from '@/api/failures';
import {
  getAuthenticatedInitData,
  getUnauthenticatedInitData,
  type Location,
  type UnauthenticatedInitData,
  type VersionData,
} from '@/api/startUp';
import type { UserRecord } from '@/api/user';
import { ERROR, STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { auth } from '@/reducers/auth';
import type { Thunk } from '@/store';
import { shouldUserConnectToCNServer } from '@/store/selectors';
import { currentGroup, enterGroup } from '@/utils/navigation';
import { alert, dropAlerts } from '@/utils/platform/alert';
import { exitApp } from '@/utils/platform/back';
import { isUndecipherable, readToken, removeToken } from '@/utils/platform/credentials';
import { openURL } from '@/utils/platform/links';
import { signOutOfSocialAccounts } from '@/utils/platform/social';
import { readItem, saveItem } from '@/utils/platform/storage';
import { storePage } from '@/utils/platform/storePage';
import { splashTime } from '@/utils/splashTime';
import { delay } from '@/utils/time/durations';
import { updateCommonStates } from '@/actions/common';
import { describe, orNull, ours } from '@/actions/request';
import { enterHome, revokeEnded, storeInitData } from '@/actions/account/session';

const { AS_KEY, RN_KEYCHAIN_DOWNGRADE_FIXED } = STRING;
const ALREADY_LAUNCHED = 'alreadyLaunched';

/** Starts up behind the splash, unless the intro comes first. Answers whether it does. */
export const showSplash = (): Thunk<Promise<boolean>> => async dispatch => {
  await forgetFormerInstallation();
  if ((await readItem(ALREADY_LAUNCHED).catch(orNull)) === 'true') {
    void dispatch(initializeAppV2());
    return false;
  }
  await splashTime();
  void save(ALREADY_LAUNCHED, 'true');
  return true;
};

/** A keychain outlives the app. What an earlier installation left there is removed once. */
async function forgetFormerInstallation() {
  try {
    if ((await readItem(RN_KEYCHAIN_DOWNGRADE_FIXED)) === 'true') return;
    await removeToken();
    await saveItem(RN_KEYCHAIN_DOWNGRADE_FIXED, 'true');
  } catch (error) {
    console.warn('storage:', describe(error));
  }
}

const save = (key: string, value: string) =>
  saveItem(key, value).catch(error => console.warn('storage:', describe(error)));

/** Opens the home of the user's role or the login, with the data that the server has for it, if need be behind the splash. */
export const initializeAppV2 = (): Thunk<Promise<void>> => async dispatch => {
  try {
    const { user, failure, ...found } = await dispatch(firstAnswer());
    if (mustUpdate(found.versionData)) return;
    dispatch(storeCountry(found.location));
    dispatch(storeInitData(found.initData, found.appSettings));
    if (!user) void save(AS_KEY.UNAUTH_INIT_DATA, JSON.stringify(found));
    if (failure === ERROR.UNAUTHORIZED) removeToken().catch(orNull);
    if (failure !== undefined) void signOutOfSocialAccounts();
    if (!user || !dispatch(enterHome(user, { isStart: true }))) leaveSplash();
    if (failure === ERROR.UNAUTHORIZED) await tell(labels.error, messages.sessionHasExpiredPleaseRelogin);
    else if (failure !== undefined) await tellFailure(failure);
  } catch (error) {
    console.warn('start-up:', describe(error));
    await dispatch(setOfflineUnauthInitData());
    await tell(labels.versionCheckError, messages.versionCheckFail, [{ text: labels.ok, onPress: exitApp }]);
  }
};

const PATIENCE = Environment.startUpPatience.retryLimit * Environment.startUpPatience.timeout;

/** One try to start; `isForLogin` once it is known to lead there. */
type Try = { isForLogin?: boolean };

/**
 * What the first try that gets an answer has found; nothing comes of the others. Once somebody has signed in, no answer comes,
 * and nobody is told that it takes long.
 */
const firstAnswer = (): Thunk<Promise<Found>> => (dispatch, getState) => {
  const { session } = getState().auth;
  /** The only one that says that it takes long or has no connection. */
  let latest: Try | undefined;
  let isAnotherOffered = false;
  return new Promise<Found>((resolve, reject) => {
    const begin = () => {
      if (getState().auth.session !== session) return;
      const current: Try = (latest = {});
      isAnotherOffered = false;
      const offerAnother = () => {
        if (current !== latest || isAnotherOffered) return;
        isAnotherOffered = true;
        void tell(labels.networkError, messages.oopsYourInternetHasGoneToOuterSpace, [
          { text: labels.retry, onPress: begin },
        ]);
        if (current.isForLogin) void dispatch(setOfflineUnauthInitData());
      };
      void dispatch(ours(delay(PATIENCE))).then(offerAnother);
      dispatch(ask(current)).then(
        found => {
          // That a server was in trouble then says nothing against a try that goes on.
          const isTrouble = found.failure !== undefined && found.failure !== ERROR.UNAUTHORIZED;
          if (current === latest || !isTrouble) resolve(found);
        },
        failure => {
          if (failure instanceof NoAnswer) offerAnother();
          else if (current === latest) reject(failure);
        },
      );
    };
    begin();
  }).finally(() => {
    if (isAnotherOffered) dropAlerts();
    latest = undefined;
  });
};

/** The data of the signed-in user, or those of the login with what has kept the user from going on. */
type Found = UnauthenticatedInitData & { user?: UserRecord; failure?: unknown };

/** Runs one try. It changes nothing that another one's answer has brought. */
const ask =
  (current: Try): Thunk<Promise<Found>> =>
  async (dispatch, getState) => {
    const token = (await dispatch(ours(dispatch(readStored()))))?.trim();
    if (token) dispatch(auth.actions.setToken(token));
    else void signOutOfSocialAccounts();
    void dispatch(revokeEnded());
    let failure: unknown;
    try {
      if (token) return await getAuthenticatedInitData({ deviceInfo: getState().common.deviceInfo });
    } catch (error) {
      // It says nothing against the session, which goes on once there is a connection.
      if (error instanceof NoAnswer) throw error;
      failure = error;
    }
    current.isForLogin = true;
    return { ...(await getUnauthenticatedInitData()), failure };
  };

/** Reads the country and the token that an earlier start has left. A phone that can't give them out leads to the login. */
const readStored = (): Thunk<Promise<string | null>> => async dispatch => {
  try {
    const country = await readItem(AS_KEY.PHYSICAL_COUNTRY);
    if (country) dispatch(updateCommonStates({ prop: 'physicalCountryCode', value: country }));
    return await readToken();
  } catch (failure) {
    leaveSplash();
    if (!isUndecipherable(failure)) void tellFailure(failure);
    return null;
  }
};

const tellFailure = (failure: unknown) =>
  tell(labels.error, `${messages.somethingWrongPleaseRestartAppOrLoginAgain} (${describe(failure)})`);

/** Shows an alert once the splash has had its time. */
async function tell(...news: Parameters<typeof alert>) {
  await splashTime();
  alert(...news);
}

/** Opens the login, unless the user is there already after an alert about an expired session. */
const leaveSplash = () => {
  if (currentGroup() === 'splash') enterGroup('preLoggedIn');
};

/** Opens the login with the data of an earlier start. */
const setOfflineUnauthInitData = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const cached = parse(await dispatch(ours(readItem(AS_KEY.UNAUTH_INIT_DATA).catch(orNull))));
  dispatch(updateCommonStates({ prop: 'isRefreshCountryFail', value: true }));
  if (cached?.location?.country_code)
    dispatch(updateCommonStates({ prop: 'physicalCountryCode', value: cached.location.country_code }));
  if (cached?.initData?.lumarisUrl)
    dispatch(updateCommonStates({ prop: 'lumarisUrl', value: cached.initData.lumarisUrl }));
  const builtIn = Environment.chatServerUrl[shouldUserConnectToCNServer(getState()) ? 'cn' : 'global'];
  dispatch(updateCommonStates({ prop: 'chatServerUrl', value: cached?.initData?.chatServerUrl || builtIn }));
  leaveSplash();
};

function parse(text: string | null): Partial<UnauthenticatedInitData> | null {
  try {
    return text && JSON.parse(text);
  } catch {
    return null;
  }
}

/** Tells of a version that is too old to go on with. The alert comes back until the app has been updated. */
function mustUpdate(version?: VersionData | null) {
  if (!version?.isOutdated || !version.forceUpdate) return false;
  const ask = () =>
    tell(labels.updateApp, messages.pleaseUpdateApp, [
      {
        text: labels.ok,
        onPress: () => {
          void openURL(storePage(version));
          void ask();
        },
      },
    ]);
  void ask();
  return true;
}

const storeCountry =
  (location?: Location | null): Thunk =>
  dispatch => {
    const code = location?.country_code;
    dispatch(updateCommonStates({ prop: 'isRefreshCountryFail', value: !code }));
    if (!code) return;
    dispatch(updateCommonStates({ prop: 'physicalCountryCode', value: code }));
    void save(AS_KEY.PHYSICAL_COUNTRY, code);
  };
