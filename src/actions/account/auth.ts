import * as api from '@/api/auth';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { auth } from '@/reducers/auth';
import type { Thunk } from '@/store';
import { getConfirmationError, getEmailError, getNewPasswordError, getTextError } from '@/utils/form/fieldErrors';
import { open } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { canSignInWithApple, getAppleAccount, getFacebookToken, getGoogleToken } from '@/utils/platform/social';
import { getWeChatCode } from '@/utils/platform/wechat';
import { describe, wait } from '@/actions/request';
import { endWith, inSteps, result } from '@/actions/results';
import { deviceOf, loginUserAndSaveTokenV2, type Device } from './session';

const { updateLoginFieldError, updateResetPasswordTokenError } = auth.actions;
export const {
  emailChanged,
  passwordChanged,
  showLoginErrorModal,
  hideLoginErrorModal,
  updateResetPasswordStates,
  resetResetPasswordStates,
  updateResetPasswordTokenState,
  resetResetPasswordTokenStates,
} = auth.actions;

type LoginField = 'email' | 'password';

export const validateLoginField =
  (prop: LoginField): Thunk<boolean> =>
  (dispatch, getState) => {
    const value = getState().auth[prop];
    const error = prop === 'email' ? getEmailError(value) : getTextError(value);
    dispatch(updateLoginFieldError({ prop, error }));
    return !error;
  };

/** Gets a token from the server and enters the app with it, all under one loading sign. */
export const enterWith =
  (ask: (device: Device) => Promise<{ token: string }>): Thunk<Promise<void>> =>
  (dispatch, getState) => {
    const enter = async () => {
      const { token } = await ask(deviceOf(getState()));
      await dispatch(loginUserAndSaveTokenV2(token));
    };
    return dispatch(wait(enter()));
  };

/** Tells why there was no token. */
export const reportLoginFailure =
  (error: unknown): Thunk =>
  dispatch => {
    console.warn('sign-in:', describe(error));
    dispatch(showLoginErrorModal(error === 401 ? messages.incorrectLoginCredentials : messages.unableToLogIn));
  };

export const validateAndLoginUser = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const areGood = (['email', 'password'] as const).map(prop => dispatch(validateLoginField(prop))).every(Boolean);
  if (!areGood) return;
  const { email, password } = getState().auth;
  try {
    await dispatch(enterWith(device => api.getToken({ email, password, ...device })));
  } catch (error) {
    if (error === 401) dispatch(passwordChanged(''));
    dispatch(reportLoginFailure(error));
  }
};

export const signInWithFB = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const fbToken = await getFacebookToken();
    if (!fbToken) return;
    const signIn = async () => {
      const answer = await api.getTokenByFB({ fbToken, ...deviceOf(getState()) });
      if (answer.noEmail) open('socialMediaEmailScreen', { socialMediaPlatform: answer.socialMediaPlatform });
      else await dispatch(loginUserAndSaveTokenV2(answer.token));
    };
    await dispatch(wait(signIn()));
  } catch (error) {
    dispatch(reportLoginFailure(error));
  }
};

/** Signs in with what another service vouches with: a token, a code or an account, or null if the person gave up. */
const signInWith =
  <Proof>(
    getProof: () => Promise<Proof | null>,
    getToken: (proof: Proof, device: Device) => Promise<{ token: string }>,
  ): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      const proof = await getProof();
      if (proof) await dispatch(enterWith(device => getToken(proof, device)));
    } catch (error) {
      console.warn('sign-in:', describe(error));
      dispatch(showLoginErrorModal(messages.unknownLoginError));
    }
  };

export const signInWithGoogle = () =>
  signInWith(getGoogleToken, (googleToken, device) => api.getTokenByGoogle({ googleToken, ...device }));
export const signInWithWeChat = () =>
  signInWith(getWeChatCode, (wxCode, device) => api.getTokenByWX({ wxCode, ...device }));
export const signInWithApple = (): Thunk<Promise<void>> => async dispatch => {
  if (!(await canSignInWithApple())) return alert('', messages.siwaOnlySupportIosThirteenAbove);
  await dispatch(signInWith(getAppleAccount, (data, device) => api.getTokenByAppleSignIn({ data, ...device })));
};

export const validateResetFields = (): Thunk<boolean> => (dispatch, getState) => {
  const error = getEmailError(getState().auth.passwordReset.email);
  dispatch(updateResetPasswordStates({ prop: 'error', value: error }));
  return !error;
};

/** Has a mail sent with the link that opens the reset. Gives null when the address has to be mended first. */
export const sendResetPasswordLinkEmail = () =>
  inSteps(async (dispatch, getState) => {
    if (!dispatch(validateResetFields())) return null;
    const { email } = getState().auth.passwordReset;
    await dispatch(wait(api.sendResetPasswordEmail({ email }))).catch(
      endWith(labels.passwordReset, fillIn(messages.sendPasswordResetEmailFail, email)),
    );
    return result('success', labels.passwordReset, fillIn(messages.sendPasswordResetEmailSuccess, email));
  });

type ResetField = 'email' | 'password' | 'confirmPassword';

export const validateResetPasswordTokenField =
  (prop: ResetField): Thunk<boolean> =>
  (dispatch, getState) => {
    const form = getState().auth.passwordResetToken;
    const error = {
      email: () => getEmailError(form.email),
      password: () => getNewPasswordError(form.password),
      confirmPassword: () => getConfirmationError(form.confirmPassword, form.password),
    }[prop]();
    dispatch(updateResetPasswordTokenError({ prop, error }));
    if (prop === 'password' && form.confirmPassword) dispatch(validateResetPasswordTokenField('confirmPassword'));
    return !error;
  };

/** Sets the new password with the token of a reset link. Gives null when there is something to mend first. */
export const validateAndResetPassword = () =>
  inSteps(async (dispatch, getState) => {
    const areGood = (['email', 'password', 'confirmPassword'] as const).map(prop =>
      dispatch(validateResetPasswordTokenField(prop)),
    );
    if (!areGood.every(Boolean)) return null;
    const { email, password, token } = getState().auth.passwordResetToken;
    const answer = await dispatch(wait(api.resetPassword({ email, password, token }))).catch(
      endWith(labels.passwordReset, messages.resetPasswordFail),
    );
    dispatch(updateResetPasswordTokenState({ prop: 'authToken', value: answer.token }));
    return result('success', labels.passwordReset, messages.resetPasswordSuccess);
  });
