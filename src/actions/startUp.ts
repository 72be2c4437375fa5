import { getAuthenticatedInitData, getUnauthenticatedInitData, type AuthenticatedInitData, type Location, type UnauthenticatedInitData, type VersionData } from '@/api/startUp';
import { Environment } from '@/api/environment';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { auth } from '@/reducers/auth';
import type { Thunk } from '@/store';
import { shouldUserConnectToCNServer } from '@/store/selectors';
import { isEmptyOrWhiteSpace } from '@/utils/checks';
import { enterGroup } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { readToken } from '@/utils/platform/credentials';
import { openURL } from '@/utils/platform/links';
import { signOutOfSocialAccounts } from '@/utils/platform/social';
import { readItem, saveItem } from '@/utils/platform/storage';
import { updateCommonStates } from './common';
import { describe } from './request';
import { enterHome, storeInitData } from './session';

const { AS_KEY } = STRING;

/** What was stored, or nothing where the phone's storage can't be read. */
const orNothing = (read: Promise<string | null>) => read.catch(error => {
  console.warn('storage:', describe(error));
  return null;
});

/** Asks the server for the start-up data and opens the home of the user's role or the login. */
export const initializeAppV2 = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const country = await orNothing(readItem(AS_KEY.PHYSICAL_COUNTRY));
  if (country) dispatch(updateCommonStates({ prop: 'physicalCountryCode', value: country }));

  const token = await orNothing(readToken());
  if (isEmptyOrWhiteSpace(token)) {
    void signOutOfSocialAccounts();
    return dispatch(openLogin());
  }

  dispatch(auth.actions.setToken(token!));
  let answer: AuthenticatedInitData;
  try {
    answer = await getAuthenticatedInitData({ deviceInfo: getState().common.deviceInfo });
  } catch (failure) {
    void signOutOfSocialAccounts();
    return dispatch(openLogin(failure));
  }
  if (mustUpdate(answer.versionData)) return;
  dispatch(storeCountry(answer.location));
  dispatch(storeInitData(answer.initData, answer.appSettings));
  if (!dispatch(enterHome(answer.user))) enterGroup('preLoggedIn');
};

/** Opens the login with the data it needs, from the server or as last time. `failure` is what kept the user from going on. */
const openLogin = (failure?: unknown): Thunk<Promise<void>> => async dispatch => {
  try {
    const answer = await getUnauthenticatedInitData();
    if (mustUpdate(answer.versionData)) return;
    dispatch(updateCommonStates({ prop: 'lumarisUrl', value: answer.initData.lumarisUrl }));
    dispatch(updateCommonStates({ prop: 'chatServerUrl', value: answer.initData.chatServerUrl }));
    dispatch(updateCommonStates({ prop: 'appSettings', value: answer.appSettings }));
    dispatch(storeCountry(answer.location));
    saveItem(AS_KEY.UNAUTH_INIT_DATA, JSON.stringify(answer)).catch(error => console.warn('storage:', describe(error)));
    enterGroup('preLoggedIn');
    // The client has already told of an expired session.
    if (failure !== undefined && failure !== 401) alert(labels.error, `${messages.somethingWrongPleaseRestartAppOrLoginAgain} (${describe(failure)})`);
  } catch {
    await dispatch(setOfflineUnauthInitData());
    alert(labels.versionCheckError, messages.versionCheckFail);
  }
};

/** Opens the login with the data of an earlier start. */
const setOfflineUnauthInitData = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const cached = parse(await orNothing(readItem(AS_KEY.UNAUTH_INIT_DATA)));
  dispatch(updateCommonStates({ prop: 'isRefreshCountryFail', value: true }));
  if (cached?.location?.country_code) dispatch(updateCommonStates({ prop: 'physicalCountryCode', value: cached.location.country_code }));
  if (cached?.initData?.lumarisUrl) dispatch(updateCommonStates({ prop: 'lumarisUrl', value: cached.initData.lumarisUrl }));
  const builtIn = Environment.chatServerUrl[shouldUserConnectToCNServer(getState()) ? 'cn' : 'global'];
  dispatch(updateCommonStates({ prop: 'chatServerUrl', value: cached?.initData?.chatServerUrl || builtIn }));
  enterGroup('preLoggedIn');
};

function parse(text: string | null): Partial<UnauthenticatedInitData> | null {
  try {
    return text && JSON.parse(text);
  } catch {
    return null;
  }
}

/** Tells of a version that is too old to go on with. The alert comes back until the app has been updated. */
function mustUpdate({ isOutdated, forceUpdate, androidDownloadPageLink, appStoreLink }: VersionData) {
  if (!isOutdated || !forceUpdate) return false;
  const ask = () => alert(labels.updateApp, messages.pleaseUpdateApp, [{
    text: labels.ok,
    onPress: () => {
      void openURL(storePage({ androidDownloadPageLink, appStoreLink }));
      ask();
    },
  }], { cancelable: false });
  ask();
  return true;
}

const storeCountry = (location?: Location | null): Thunk => dispatch => {
  const code = location?.country_code;
  dispatch(updateCommonStates({ prop: 'isRefreshCountryFail', value: !code }));
  if (!code) return;
  dispatch(updateCommonStates({ prop: 'physicalCountryCode', value: code }));
  saveItem(AS_KEY.PHYSICAL_COUNTRY, code).catch(error => console.warn('storage:', describe(error)));
};
