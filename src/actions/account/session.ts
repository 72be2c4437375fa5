import type { InitData, AppSettings } from '@/api/startUp';
import { getAdminToken, getLoginInitData, getPreviousToken, getToken, revokeToken } from '@/api/auth';
import type { UserRecord } from '@/api/user';
import { ERROR, STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { auth } from '@/reducers/auth';
import { findTeacher } from '@/reducers/findTeacher';
import { user as userSlice } from '@/reducers/user';
import type { State, Thunk } from '@/store';
import { currentScene, enterGroup, type GroupKey } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { endedSessions, removeToken, saveToken } from '@/utils/platform/credentials';
import { signOutOfSocialAccounts } from '@/utils/platform/social';
import { readItem, removeItemsOf, saveItem } from '@/utils/platform/storage';
import { holdsRole, type RoleName } from '@/utils/people/roles';
import { updateCommonStates } from '@/actions/common';
import { getFundBalance } from '@/actions/wallet/fund';
import { resumeWaiting } from '@/actions/chat/resumeWaiting';
import { clearChatHistory } from '@/actions/chat/rooms';
import { clearGiftHistory } from '@/actions/room/gift';
import { sendAs } from '@/api/client';
import { describe, endSession, endWaits, orNull, ours, wait } from '@/actions/request';
import { alone, endWith, result, type Task } from '@/actions/results';

const { ROLE, AS_KEY } = STRING;
const { loginUserSuccess, resetToken, setToken } = auth.actions;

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

const homeOf = ({ vmxRole }: UserRecord, from = homes) => from.find(([role]) => holdsRole(vmxRole, role))?.[1];

/** Opens the home of the user's role. Gives false when the app has none for it, and at a start for support staff: they sign in each time. */
export const enterHome =
  (user: UserRecord, { isStart = false } = {}): Thunk<boolean> =>
  dispatch => {
    const home = homeOf(user, isStart ? homes.filter(([role]) => role !== ROLE.SUPPORT) : homes);
    if (!home) return false;
    dispatch(userSlice.actions.setUserProfile(user));
    // A profile that was completed may have brought another currency, and with it other limits of fees.
    dispatch(findTeacher.actions.updateFindTeacherState({ prop: 'searchCriteria', value: null }));
    enterGroup(home, home === 'loggedInCandidate' ? { isNewLaunch: true } : undefined);
    if (home !== 'loggedInSupport') void dispatch(getFundBalance());
    void dispatch(resumeWaiting());
    return true;
  };

/** Leads from a room back to the home of the user's role. */
export const returnHome = (): Thunk => (_, getState) => {
  const home = homeOf(getState().user.user);
  if (home) enterGroup(home);
};

/** Keeps what the server sets. An address that it leaves out stays as it was. */
export const storeInitData =
  (initData: Partial<InitData> | null | undefined, appSettings?: AppSettings | null): Thunk =>
  dispatch => {
    dispatch(updateCommonStates({ prop: 'homeMessage', value: initData?.message ?? '' }));
    for (const prop of [
      'uploadVideoUrl',
      'vmxVideoRegex',
      'shareAppLink',
      'validVideoRegex',
      'lumarisUrl',
      'chatServerUrl',
    ] as const) {
      const value = initData?.[prop];
      if (value && typeof value === 'string') dispatch(updateCommonStates({ prop, value }));
    }
    dispatch(updateCommonStates({ prop: 'appSettings', value: appSettings ?? {} }));
  };

/**
 * The one way into the app after any kind of sign-in. Until it is open to the new account, whoever is signed in stays so.
 * `leave` ends the former session.
 */
export const loginUserAndSaveTokenV2 =
  (token: string, leave?: Thunk): Task =>
  async (dispatch, getState) => {
    const sender = { token };
    const enter = async () => {
      const { user, initData, appSettings } = await sendAs(sender, () =>
        getLoginInitData({ deviceInfo: getState().common.deviceInfo }),
      ).catch(failure => {
        dispatch(revokeUnused(sender));
        return endWith(labels.error, messages.somethingWrongPleaseRestartAppOrLoginAgain)(failure);
      });
      const refusal = refusalOf(user);
      if (refusal) {
        dispatch(revokeUnused(sender));
        return result('error', labels.error, refusal);
      }
      if (leave) dispatch(leave);
      dispatch(loginUserSuccess(sender.token));
      let isKept = true;
      const keep = keepToken(sender.token).catch(() => {
        isKept = false;
      });
      await dispatch(ours(Promise.all([keep, dispatch(forgetPreviousUser(user.id))])));
      // Whoever changes accounts leaves everything of the former one here.
      dispatch(endSession());
      dispatch(storeInitData(initData, appSettings));
      dispatch(updateCommonStates({ prop: 'isFirstLogin', value: Boolean(initData?.isFirstLogin) }));
      dispatch(enterHome(user));
      dispatch(endWaits());
      if (!isKept) alert('', messages.signInNotKept);
      return null;
    };
    return dispatch(wait(enter()));
  };

/** Why the app stays closed to this user; nothing when it is open. */
function refusalOf(user: UserRecord) {
  switch (user.verified) {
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

/** Chats, gifts and what waits to be drawn are kept for the next sign-in of the same user only. */
const forgetPreviousUser =
  (id: number): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      const last = await readItem(AS_KEY.LAST_LOGIN_USER).catch(() => null);
      if (last === JSON.stringify(id)) return;
      dispatch(clearChatHistory());
      if (last) {
        // It was opened on this phone, but is about the former user's things.
        dispatch(updateCommonStates({ prop: 'unexecutedNotificationLaunch', value: { notification_type_id: null } }));
        // Theirs are the recordings that the app's former version has left.
        if (!(await readItem(AS_KEY.FORMER_USER))) await saveItem(AS_KEY.FORMER_USER, last);
      }
      await Promise.all([dispatch(clearGiftHistory()), removeItemsOf(AS_KEY.MSG), removeItemsOf(AS_KEY.BOARD_ACTION)]);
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
    dispatch(setToken(token));
    keepToken(token).catch(() => {});
  };

/** One that ended here. `tries` counts how often a server has answered and failed. */
type EndedSession = Device & { token: string; tries?: number };
const MOST_TRIES = 10;

const readEnded = async (): Promise<EndedSession[]> => JSON.parse((await endedSessions.read()) ?? '[]');
const changeEnded = (change: (ended: EndedSession[]) => EndedSession[]) =>
  inTurn(async () => {
    const ended = change(await readEnded());
    await (ended.length ? endedSessions.save(JSON.stringify(ended)) : endedSessions.remove());
  }).catch(() => {});

/** Asks the server to forget a token, and where its notifications went. Unless that is over, it is tried again later. */
const revoke =
  ({ token, tries = 0, ...device }: EndedSession): Thunk<Promise<void>> =>
  async dispatch => {
    const failure: unknown = await sendAs({ token }, () => revokeToken(device)).then(() => null, orFailure);
    const isAnswered = typeof failure === 'number';
    // What is refused is no session any more.
    const isOver = failure === null || (isAnswered && (failure < 500 || tries + 1 === MOST_TRIES));
    await changeEnded(ended =>
      ended.flatMap(each =>
        each.token !== token ? each : isOver ? [] : { ...each, tries: tries + Number(isAnswered) },
      ),
    );
    if (!isOver) dispatch(revokeLater());
  };
const orFailure = (failure: unknown) => {
  console.warn('not revoked:', describe(failure));
  return failure;
};

const FIRST_PAUSE = 30_000;
const LONGEST_PAUSE = 4 * 60 * 60_000;
let pause = FIRST_PAUSE;
let nextTry: ReturnType<typeof setTimeout> | undefined;

/** The pauses double, until the next sign-out. */
const revokeLater = (): Thunk => dispatch => {
  clearTimeout(nextTry);
  nextTry = setTimeout(() => {
    pause = Math.min(2 * pause, LONGEST_PAUSE);
    void dispatch(revokeEnded());
  }, pause);
};

/** Ends the session here at once and tells the server, also later if it can't be reached now. */
const revokeSession = (): Thunk => (dispatch, getState) => {
  const ended = { ...deviceOf(getState()), token: getState().auth.token };
  pause = FIRST_PAUSE;
  void changeEnded(others => [...others, ended]);
  void dispatch(revoke(ended));
  dispatch(resetToken());
};

/** Tells the server of sessions that ended without a connection: until it has heard, the phone gets their notifications. */
export const revokeEnded = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  for (const ended of await readEnded().catch(() => [])) {
    // The phone may belong to the next person by now.
    const phone = getState().auth.token ? { osPlayerId: '', getuiId: '' } : null;
    await dispatch(revoke({ ...ended, ...phone }));
  }
};

/** Ends a session that didn't get into the app: the phone would go on getting its notifications. */
const revokeUnused =
  ({ token }: { token: string }): Thunk =>
  (dispatch, getState) => {
    const ended = { ...deviceOf(getState()), token };
    void changeEnded(others => [...others, ended]).then(() => dispatch(revokeEnded()));
  };

/** Whether a password holds. The session that shows it ends at once, and the phone's notifications stay with this one. */
export const canSignIn =
  (account: { email: string; password: string }): Thunk<Promise<boolean>> =>
  async (_, getState) => {
    const device = { ...deviceOf(getState()), osPlayerId: '', getuiId: '' };
    try {
      const { token } = await getToken({ ...account, ...device });
      sendAs({ token }, () => revokeToken(device)).catch(orNull);
      return true;
    } catch (error) {
      if (error === ERROR.UNAUTHORIZED) return false;
      throw error;
    }
  };

/** Nothing that fails on the way keeps the user signed in. */
export const logoutUser = (): Thunk => dispatch => {
  dispatch(revokeSession());
  forgetToken();
  if (currentScene() !== 'loginScreen') enterGroup('preLoggedIn');
  dispatch(endSession());
  dispatch(endWaits());
  void signOutOfSocialAccounts();
};

/** Goes on as the account whose token `ask` gets. A failure leaves the user where they are. */
export const changeAccount = (
  ask: (device: Device) => Promise<{ token: string }>,
  [title, text]: readonly [title: string, text?: string],
  { isRevoked = true } = {},
) =>
  alone(async (dispatch, getState) => {
    const { token } = await dispatch(wait(ask(deviceOf(getState())))).catch(endWith(title, text ?? ''));
    const refusal = await dispatch(loginUserAndSaveTokenV2(token, isRevoked ? revokeSession() : undefined));
    if (!refusal) void signOutOfSocialAccounts();
    return refusal;
  });

/** From the user's own account to the staff account that belongs to it. */
export const loginAsAdmin = ({ isLoginAsSupport = false } = {}) =>
  changeAccount(
    getAdminToken,
    isLoginAsSupport
      ? [labels.loginAsSupport, messages.loginAsSupportFail]
      : [labels.loginAsAdmin, messages.loginAsAdminFail],
  );

/** Back to the account that the staff account was entered from. */
export const loginBackPreviousUser = () =>
  changeAccount(getPreviousToken, [labels.backToTeacher, messages.backToTeacherFail], { isRevoked: false });
