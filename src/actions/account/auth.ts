import * as api from '@/api/auth';
import { form } from '@/actions/form';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { auth } from '@/reducers/auth';
import type { State } from '@/store';
import { getConfirmationError, getEmailError, getNewPasswordError, getTextError } from '@/utils/form/fieldErrors';
import { open } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { canSignInWithApple, getAppleAccount, getGoogleToken, signOutOfSocialAccounts } from '@/utils/platform/social';
import { getWeChatCode } from '@/utils/platform/wechat';
import { inTime, orNull, ours, wait } from '@/actions/request';
import { alone, endWith, result, task, type Task } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';
import { askFacebook } from './facebook';
import { deviceOf, loginUserAndSaveTokenV2, type Device } from './session';

const {
  emailChanged,
  passwordChanged,
  updateLoginFieldError,
  updateResetPasswordError,
  updateResetPasswordStates,
  updateResetPasswordTokenError,
  resetResetPasswordStates,
  resetResetPasswordTokenStates,
} = auth.actions;
export const { updateResetPasswordTokenState } = auth.actions;

/** Why there was no token. */
const refusalOf = (error: unknown) => (error === 401 ? messages.incorrectLoginCredentials : messages.unableToLogIn);

/** Gets a token from the server and enters the app with it. */
export const enterWith =
  (
    ask: (device: Device) => Promise<{ token: string }>,
    refusal: string | ((error: unknown) => string) = refusalOf,
  ): Task =>
  async (dispatch, getState) => {
    const { token } = await dispatch(wait(ask(deviceOf(getState())))).catch(endWith(labels.error, refusal));
    return dispatch(loginUserAndSaveTokenV2(token));
  };

export const loginForm = form({
  values: ({ auth }: State): Pick<State['auth'], 'email' | 'password'> => auth,
  errors: ({ auth }: State) => auth.error,
  change: ({ prop, value }) => (prop === 'email' ? emailChanged(value) : passwordChanged(value)),
  tell: updateLoginFieldError,
  fields: () => ['email', 'password'] as const,
  check: (prop, { auth }) => (prop === 'email' ? getEmailError(auth.email) : getTextError(auth.password)),
});

export const validateAndLoginUser = () =>
  loginForm.submit(async (dispatch, getState) => {
    const { email, password } = getState().auth;
    const ask = (device: Device) =>
      api.getToken({ email, password, ...device }).catch(error => {
        if (error === 401) dispatch(passwordChanged(''));
        throw error;
      });
    return dispatch(enterWith(ask));
  });

/** Signs in with what another service vouches with: a token, a code or an account, or null if the person gave up. */
const signInWith = <Proof>(getProof: () => Promise<Proof | null>, enter: (proof: Proof) => Task) =>
  task(async dispatch => {
    const proof = await dispatch(ours(getProof())).catch(endWith(labels.error, messages.unknownLoginError));
    const refusal = proof === null ? null : await dispatch(task(enter(proof)));
    // The services would go on with the account that was refused, without asking for another.
    if (refusal) void signOutOfSocialAccounts();
    return refusal;
  });

export const signInWithFB = () =>
  signInWith(askFacebook, fbToken => async (dispatch, getState) => {
    const answer = await dispatch(wait(api.getTokenByFB({ fbToken, ...deviceOf(getState()) }))).catch(
      endWith(labels.error, refusalOf),
    );
    if (!answer.noEmail) return dispatch(loginUserAndSaveTokenV2(answer.token));
    open('socialMediaEmailScreen', { socialMediaPlatform: answer.socialMediaPlatform });
    return null;
  });

export const signInWithGoogle = () =>
  signInWith(getGoogleToken, googleToken =>
    enterWith(device => api.getTokenByGoogle({ googleToken, ...device }), messages.unknownLoginError),
  );
export const signInWithWeChat = () =>
  signInWith(getWeChatCode, wxCode =>
    enterWith(device => api.getTokenByWX({ wxCode, ...device }), messages.unknownLoginError),
  );
export const signInWithApple = () =>
  task(async dispatch => {
    if (await canSignInWithApple())
      return dispatch(
        signInWith(getAppleAccount, data =>
          enterWith(device => api.getTokenByAppleSignIn({ data, ...device }), messages.unknownLoginError),
        ),
      );
    alert('', messages.siwaOnlySupportIosThirteenAbove);
    return null;
  });

export const resetLinkForm = form({
  values: ({ auth }: State) => auth.passwordReset,
  errors: ({ auth }: State) => auth.passwordReset.error,
  change: updateResetPasswordStates,
  tell: updateResetPasswordError,
  reset: resetResetPasswordStates,
  fields: () => ['email'] as const,
  check: (_, { auth }) => getEmailError(auth.passwordReset.email),
});

/** Has a mail sent with the link that opens the reset. */
export const sendResetPasswordLinkEmail = () =>
  resetLinkForm.submit(async (dispatch, getState) => {
    const { email } = getState().auth.passwordReset;
    await dispatch(wait(api.sendResetPasswordEmail({ email }))).catch(
      endWith(labels.passwordReset, fillIn(messages.sendPasswordResetEmailFail, email)),
    );
    return result('success', labels.passwordReset, fillIn(messages.sendPasswordResetEmailSuccess, email));
  });

export const newPasswordForm = form({
  values: ({ auth: { passwordResetToken } }: State) => passwordResetToken,
  errors: ({ auth: { passwordResetToken } }: State) => passwordResetToken.error,
  change: updateResetPasswordTokenState,
  tell: updateResetPasswordTokenError,
  reset: resetResetPasswordTokenStates,
  fields: () => ['email', 'password', 'confirmPassword'] as const,
  repeats: { password: 'confirmPassword' },
  check: (prop, { auth: { passwordResetToken: typed } }) => {
    switch (prop) {
      case 'email':
        return getEmailError(typed.email);
      case 'password':
        return getNewPasswordError(typed.password);
      case 'confirmPassword':
        return getConfirmationError(typed.confirmPassword, typed.password);
    }
  },
});

/** Sets the new password with the token of a reset link. */
export const validateAndResetPassword = () =>
  newPasswordForm.submit(async (dispatch, getState) => {
    const { email, password, token } = getState().auth.passwordResetToken;
    // Whoever gets in with the new password has it.
    const signIn = () => api.getToken({ email, password, ...deviceOf(getState()) }).catch(asNothing(401));
    // The token of a reset belongs to no phone, so that notifications would go nowhere.
    const reset = async () => {
      const own = await api.resetPassword({ email, password, token });
      return (await inTime(signIn()).catch(orNull)) ?? own;
    };
    const answer = await dispatch(
      findOutIfLost(reset(), labels.passwordReset, { lookUp: signIn, canRepeat: true }),
    ).catch(endWith(labels.passwordReset, messages.resetPasswordFail));
    dispatch(updateResetPasswordTokenState({ prop: 'authToken', value: answer.token }));
    return result('success', labels.passwordReset, messages.resetPasswordSuccess);
  });

/** Goes on into the app after a reset. */
export const enterWithNewPassword = () =>
  alone((dispatch, getState) => dispatch(loginUserAndSaveTokenV2(getState().auth.passwordResetToken.authToken)));

/** Takes a refusal with this status for the answer "there is none". */
const asNothing = (status: number) => (error: unknown) => {
  if (error === status) return null;
  throw error;
};
