import type { InitData, AppSettings } from '@/api/startUp';
import { getAdminToken, getLoginInitData, getPreviousToken, revokeToken } from '@/api/auth';
import type { UserRecord } from '@/api/user';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { auth } from '@/reducers/auth';
import { chat } from '@/reducers/chat';
import { gift } from '@/reducers/gift';
import { user as userSlice } from '@/reducers/user';
import type { State, Thunk } from '@/store';
import { currentScene, enterGroup, type GroupKey } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { removeToken, saveToken } from '@/utils/platform/credentials';
import { signOutOfSocialAccounts } from '@/utils/platform/social';
import { getItemKeys, readItem, removeItem, saveItem } from '@/utils/platform/storage';
import { holdsRole, type RoleName } from '@/utils/people/roles';
import { appDoneLoading, appStartsLoading, logoutUserSuccess, updateCommonStates } from '@/actions/common';
import { getFundBalance } from '@/actions/wallet/fund';
import { describe, isTold } from '@/actions/request';

const { ROLE, AS_KEY } = STRING;
const { emailChanged, loginUserSuccess, passwordChanged, resetToken, showLoginErrorModal } = auth.actions;

/** What sign-in and sign-out tell the server of the phone. */
export const deviceOf = ({ common }: State) => ({
  osPlayerId: common.oneSignalPlayerId,
  getuiId: common.getuiId,
  deviceInfo: common.deviceInfo,
});
export type Device = ReturnType<typeof deviceOf>;

/** The home of each role, in the order in which a user with several roles gets one. */
const homes: [role: RoleName, group: GroupKey][] = [
  [ROLE.TEACHER, 'loggedInTeacher'],
  [ROLE.STUDENT, 'loggedInCandidate'],
  [ROLE.SUPPORT, 'loggedInSupport'],
  [ROLE.ADMIN, 'loggedInAdmin'],
];

const homeOf = ({ vmxRole }: UserRecord) => homes.find(([role]) => holdsRole(vmxRole, role))?.[1];

/** Opens the home of the user's role. Gives false when the app has none for it. */
export const enterHome =
  (user: UserRecord): Thunk<boolean> =>
  dispatch => {
    const home = homeOf(user);
    if (!home) return false;
    dispatch(userSlice.actions.setUserProfile(user));
    enterGroup(home, home === 'loggedInCandidate' ? { isNewLaunch: true } : undefined);
    if (home !== 'loggedInSupport') void dispatch(getFundBalance());
    return true;
  };

/** Keeps what the server sets for signed-in users. */
export const storeInitData =
  (initData: InitData, appSettings: AppSettings): Thunk =>
  dispatch => {
    dispatch(updateCommonStates({ prop: 'homeMessage', value: initData.message }));
    for (const prop of [
      'uploadVideoUrl',
      'vmxVideoRegex',
      'shareAppLink',
      'validVideoRegex',
      'lumarisUrl',
      'chatServerUrl',
    ] as const) {
      dispatch(updateCommonStates({ prop, value: initData[prop] }));
    }
    dispatch(updateCommonStates({ prop: 'appSettings', value: appSettings }));
  };

/** The one way into the app after any kind of sign-in. */
export const loginUserAndSaveTokenV2 =
  (token: string): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { email, password } = getState().auth;
    dispatch(appStartsLoading());
    dispatch(loginUserSuccess(token));
    try {
      const { user, initData, appSettings } = await getLoginInitData({ deviceInfo: getState().common.deviceInfo });
      const refusal = refusalOf(user);
      if (refusal) return dispatch(turnAway(refusal));
      await keepToken(getState().auth.token).catch(() => alert(labels.error, messages.unknownLoginError));
      await dispatch(forgetPreviousUser(user.id));
      // Whoever changes accounts leaves everything of the former one here.
      dispatch(logoutUserSuccess());
      dispatch(storeInitData(initData, appSettings));
      dispatch(updateCommonStates({ prop: 'isFirstLogin', value: Boolean(initData.isFirstLogin) }));
      dispatch(enterHome(user));
    } catch (error) {
      console.warn('sign-in:', describe(error));
      dispatch(turnAway(messages.somethingWrongPleaseRestartAppOrLoginAgain));
      // The person can try again without typing it all anew.
      dispatch(emailChanged(email));
      dispatch(passwordChanged(password));
    } finally {
      dispatch(appDoneLoading());
    }
  };

/** Why the app stays closed to this user; nothing when it is open. */
function refusalOf(user: UserRecord) {
  switch (parseInt(String(user.verified), 10)) {
    case 0:
      return messages.accountIsNotEmailVerified;
    case 1:
      return homeOf(user) ? undefined : messages.onlyForCandidateAndTeacher;
    case 2:
      return messages.teacherAccountIsNotAdminVerified;
    default:
      return messages.unknownLoginError;
  }
}

/** Ends a sign-in that doesn't lead into the app, and says why on the login. */
const turnAway =
  (reason: string): Thunk =>
  dispatch => {
    dispatch(endSession());
    dispatch(showLoginErrorModal(reason));
  };

/** Chats, gifts and lessons in the calendar are kept for the next sign-in of the same user only. */
const forgetPreviousUser =
  (id: number): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      const last = await readItem(AS_KEY.LAST_LOGIN_USER).catch(() => null);
      if (last === JSON.stringify(id)) return;
      dispatch(gift.actions.resetGiftState());
      dispatch(chat.actions.resetChatState());
      const keys = await getItemKeys();
      await Promise.all(
        keys.filter(key => key.includes(AS_KEY.GIFT) || key.includes(AS_KEY.LESSON_EVENT)).map(key => removeItem(key)),
      );
      await saveItem(AS_KEY.LAST_LOGIN_USER, JSON.stringify(id));
    } catch (error) {
      console.warn('storage:', describe(error));
    }
  };

/** Writes to the keychain take turns, so that a slow one never undoes a later one. */
let keychain = Promise.resolve();
function inTurn(write: () => Promise<void>) {
  const turn = keychain.then(write);
  keychain = turn.catch(error => console.warn('credentials:', describe(error)));
  return turn;
}

const keepToken = (token: string) => inTurn(() => saveToken(token));
const forgetToken = () => {
  inTurn(removeToken).catch(() => {});
};

/** Takes the token that the server sent in place of the session's. */
export const storeNewToken =
  ({ token }: { token: string }): Thunk =>
  dispatch => {
    dispatch(loginUserSuccess(token));
    keepToken(token).catch(() => {});
  };

/** Ends the session here at once and asks the server to forget its token. */
const revokeSession = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const request = revokeToken(deviceOf(getState()));
  dispatch(resetToken(getState().auth.token));
  await request.catch(error => console.warn('revoke:', describe(error)));
};

/** Nothing that fails on the way keeps the user signed in. */
const endSession = (): Thunk => dispatch => {
  void dispatch(revokeSession());
  forgetToken();
  if (currentScene() !== 'loginScreen') enterGroup('preLoggedIn');
  dispatch(logoutUserSuccess());
};

export const logoutUser = (): Thunk => dispatch => {
  dispatch(endSession());
  dispatch(appDoneLoading());
  void signOutOfSocialAccounts();
};

/** Goes on as the account whose token `ask` gets. Its failure leaves the user where they are. */
export const changeAccount =
  (
    ask: (device: Device) => Promise<{ token: string }>,
    onFailure: (error: unknown) => void,
    { isRevoked = true } = {},
  ): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(appStartsLoading());
    try {
      const { token } = await ask(deviceOf(getState()));
      if (isRevoked) await dispatch(revokeSession());
      void signOutOfSocialAccounts();
      await dispatch(loginUserAndSaveTokenV2(token));
    } catch (error) {
      console.warn('change of account:', describe(error));
      dispatch(appDoneLoading());
      if (!isTold(error, getState())) onFailure(error);
    }
  };

/** From the user's own account to the staff account that belongs to it. */
export const loginAsAdmin = ({ isLoginAsSupport = false } = {}) =>
  changeAccount(getAdminToken, () => {
    const [title, text] = isLoginAsSupport
      ? [labels.loginAsSupport, messages.loginAsSupportFail]
      : [labels.loginAsAdmin, messages.loginAsAdminFail];
    alert(title, text);
  });

/** Back to the account that the staff account was entered from. */
export const loginBackPreviousUser = () =>
  changeAccount(
    getPreviousToken,
    () => {
      alert(labels.backToTeacher, messages.backToTeacherFail);
    },
    { isRevoked: false },
  );
