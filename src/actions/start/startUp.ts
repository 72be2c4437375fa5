import { Environment } from '@/api/environment';
import { NoAnswer } from '@/api/failures';
import { RequestErrors } from '@/api/patience';
import {
  getAuthenticatedInitData,
  getUnauthenticatedInitData,
  type Location,
  type UnauthenticatedInitData,
  type VersionData,
} from '@/api/startUp';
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
import { updateCommonStates } from '@/actions/common';
import { describe, orNull } from '@/actions/request';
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

/** Asks the server for the start-up data and opens the home of the user's role or the login, if need be behind the splash. */
export const initializeAppV2 = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const token = (await dispatch(readStored()))?.trim();
  if (token) dispatch(auth.actions.setToken(token));
  void dispatch(revokeEnded());
  if (!token) {
    void signOutOfSocialAccounts();
    return dispatch(openLogin());
  }

  try {
    const { deviceInfo } = getState().common;
    const answer = await patiently(getAuthenticatedInitData({ deviceInfo }), () => dispatch(askToTryAgain()));
    if (mustUpdate(answer.versionData)) return;
    dispatch(storeCountry(answer.location));
    dispatch(storeInitData(answer.initData, answer.appSettings));
    if (!dispatch(enterHome(answer.user, { isStart: true }))) leaveSplash();
  } catch (failure) {
    // It says nothing against the session, which goes on once there is a connection.
    if (failure instanceof NoAnswer) return dispatch(askToTryAgain());
    // What was told of the long wait.
    dropAlerts();
    if (failure === ERROR.UNAUTHORIZED) removeToken().catch(orNull);
    void signOutOfSocialAccounts();
    await dispatch(openLogin(failure));
  }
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

/**
 * Waits for what the start needs. When that takes long, `onSlow` runs, and the person may try again; the answer counts
 * whenever it comes, unless another try has led into the app by then.
 */
async function patiently<Answer>(asked: Promise<Answer>, onSlow: () => Promise<void>) {
  const { retryLimit, timeout } = Environment.startUpPatience;
  const { code, message } = RequestErrors.RETRY_LIMIT_EXCEEDED;
  let isSlow = false;
  const timer = setTimeout(() => {
    isSlow = true;
    void onSlow();
  }, retryLimit * timeout);
  try {
    const answer = await asked;
    if (isSlow) dropAlerts();
    return answer;
  } catch (failure) {
    throw isSlow && failure instanceof NoAnswer ? Object.assign(new Error(message), { code }) : failure;
  } finally {
    clearTimeout(timer);
    if (!['splash', 'preLoggedIn'].includes(currentGroup())) await new Promise(() => {});
  }
}

/** Opens the login with the data it needs, from the server or as last time. `failure` is what kept the user from going on. */
const openLogin =
  (failure?: unknown): Thunk<Promise<void>> =>
  async dispatch => {
    const goOffline = async () => {
      await dispatch(setOfflineUnauthInitData());
      await dispatch(askToTryAgain());
    };
    try {
      const answer = await patiently(getUnauthenticatedInitData(), goOffline);
      if (mustUpdate(answer.versionData)) return;
      dispatch(storeInitData(answer.initData, answer.appSettings));
      dispatch(storeCountry(answer.location));
      void save(AS_KEY.UNAUTH_INIT_DATA, JSON.stringify(answer));
      leaveSplash();
      if (failure === ERROR.UNAUTHORIZED) await tell(labels.error, messages.sessionHasExpiredPleaseRelogin);
      else if (failure !== undefined) await tellFailure(failure);
    } catch (error) {
      console.warn('start-up:', describe(error));
      if (error instanceof NoAnswer) return goOffline();
      // The person knows already.
      if ((error as { code?: string }).code === RequestErrors.RETRY_LIMIT_EXCEEDED.code) return;
      await dispatch(setOfflineUnauthInitData());
      await tell(labels.versionCheckError, messages.versionCheckFail, [{ text: labels.ok, onPress: exitApp }]);
    }
  };

const tellFailure = (failure: unknown) =>
  tell(labels.error, `${messages.somethingWrongPleaseRestartAppOrLoginAgain} (${describe(failure)})`);

const askToTryAgain = (): Thunk<Promise<void>> => dispatch =>
  tell(labels.networkError, messages.oopsYourInternetHasGoneToOuterSpace, [
    { text: labels.retry, onPress: () => void dispatch(initializeAppV2()) },
  ]);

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
  const cached = parse(await readItem(AS_KEY.UNAUTH_INIT_DATA).catch(orNull));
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
