import type { InitData, AppSettings } from '@/api/startUp';
import { getLoginInitData, revokeToken } from '@/api/auth';
import type { UserRecord } from '@/api/user';
import { STRING } from '@/constants/values';
import { messages } from '@/i18n/messages';
import { auth } from '@/reducers/auth';
import { chat } from '@/reducers/chat';
import { gift } from '@/reducers/gift';
import { user as userSlice } from '@/reducers/user';
import type { State, Thunk } from '@/store';
import { enterGroup, type GroupKey } from '@/utils/navigation';
import { removeToken, saveToken } from '@/utils/platform/credentials';
import { signOutOfSocialAccounts } from '@/utils/platform/social';
import { getItemKeys, readItem, removeItem, saveItem } from '@/utils/platform/storage';
import { holdsRole, type RoleName } from '@/utils/roles';
import { appDoneLoading, appStartsLoading, logoutUserSuccess, updateCommonStates } from './common';
import { getFundBalance } from './fund';
import { describe } from './request';

const { ROLE, AS_KEY } = STRING;
const { loginUserSuccess, resetToken, showLoginErrorModal } = auth.actions;

/** What sign-in and sign-out tell the server of the phone. */
export const deviceOf = ({ common }: State) => ({ osPlayerId: common.oneSignalPlayerId, getuiId: common.getuiId, deviceInfo: common.deviceInfo });

/** The home of each role, in the order in which a user with several roles gets one. */
const homes: [role: RoleName, group: GroupKey][] = [
  [ROLE.TEACHER, 'loggedInTeacher'],
  [ROLE.STUDENT, 'loggedInCandidate'],
  [ROLE.SUPPORT, 'loggedInSupport'],
  [ROLE.ADMIN, 'loggedInAdmin'],
];

const homeOf = ({ vmxRole }: UserRecord) => homes.find(([role]) => holdsRole(vmxRole, role))?.[1];

/** Opens the home of the user's role. Gives false when the app has none for it. */
export const enterHome = (user: UserRecord): Thunk<boolean> => dispatch => {
  const home = homeOf(user);
  if (!home) return false;
  dispatch(userSlice.actions.setUserProfile(user));
  enterGroup(home, home === 'loggedInCandidate' ? { isNewLaunch: true } : undefined);
  if (home !== 'loggedInSupport') void dispatch(getFundBalance());
  return true;
};

/** Keeps what the server sets for signed-in users. */
export const storeInitData = (initData: InitData, appSettings: AppSettings): Thunk => dispatch => {
  dispatch(updateCommonStates({ prop: 'homeMessage', value: initData.message }));
  for (const prop of ['uploadVideoUrl', 'vmxVideoRegex', 'shareAppLink', 'validVideoRegex', 'lumarisUrl', 'chatServerUrl'] as const) {
    dispatch(updateCommonStates({ prop, value: initData[prop] }));
  }
  dispatch(updateCommonStates({ prop: 'appSettings', value: appSettings }));
};

/** The one way into the app after any kind of sign-in. */
export const loginUserAndSaveTokenV2 = (token: string): Thunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(appStartsLoading());
  dispatch(loginUserSuccess(token));
  try {
    const { user, initData, appSettings } = await getLoginInitData({ deviceInfo: getState().common.deviceInfo });
    const refusal = refusalOf(user);
    if (refusal !== undefined) {
      if (refusal) dispatch(showLoginErrorModal(refusal));
      return;
    }
    await saveToken(getState().auth.token).catch(error => {
      console.warn('credentials:', describe(error));
      dispatch(showLoginErrorModal(messages.unknownLoginError));
    });
    dispatch(storeInitData(initData, appSettings));
    dispatch(updateCommonStates({ prop: 'isFirstLogin', value: Boolean(initData.isFirstLogin) }));
    await dispatch(forgetPreviousUser(user.id));
    dispatch(enterHome(user));
  } catch (error) {
    console.warn('sign-in:', describe(error));
    dispatch(showLoginErrorModal(messages.somethingWrongPleaseRestartAppOrLoginAgain));
  } finally {
    dispatch(appDoneLoading());
  }
};

/** Why the app stays closed to this user; nothing when it is open. */
function refusalOf(user: UserRecord) {
  switch (parseInt(String(user.verified), 10)) {
    case 0: return messages.accountIsNotEmailVerified;
    case 1: return homeOf(user) ? undefined : messages.onlyForCandidateAndTeacher;
    case 2: return messages.teacherAccountIsNotAdminVerified;
    default: return '';
  }
}

/** Chats and gifts stay on the phone for the next sign-in of the same user only. */
const forgetPreviousUser = (id: number): Thunk<Promise<void>> => async dispatch => {
  try {
    const last = await readItem(AS_KEY.LAST_LOGIN_USER);
    if (last !== null && last !== JSON.stringify(id)) {
      dispatch(gift.actions.resetGiftState());
      dispatch(chat.actions.resetChatState());
      const keys = await getItemKeys();
      await Promise.all(keys.filter(key => key.includes(AS_KEY.GIFT)).map(removeItem));
    }
    await saveItem(AS_KEY.LAST_LOGIN_USER, JSON.stringify(id));
  } catch (error) {
    console.warn('storage:', describe(error));
  }
};

/** Takes the token that the server sent in place of the session's. */
export const storeNewToken = ({ token }: { token: string }): Thunk => dispatch => {
  dispatch(loginUserSuccess(token));
  saveToken(token).catch(error => console.warn('credentials:', describe(error)));
};

/** Ends the session here at once and asks the server to forget its token. */
export const revokeSession = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const request = revokeToken(deviceOf(getState()));
  dispatch(resetToken(getState().auth.token));
  await request.catch(error => console.warn('revoke:', describe(error)));
};

export const logoutUser = (): Thunk<Promise<void>> => async dispatch => {
  dispatch(appStartsLoading());
  void dispatch(revokeSession());
  void signOutOfSocialAccounts();
  try {
    await removeToken();
    enterGroup('preLoggedIn');
    dispatch(logoutUserSuccess());
  } catch (error) {
    console.warn('credentials:', describe(error));
  } finally {
    dispatch(appDoneLoading());
  }
};
