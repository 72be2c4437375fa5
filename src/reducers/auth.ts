import * as types from '@/constants/actionTypes';
import { slice } from './slice';

const initialState = {
  email: '',
  password: '',
  /** The session token that requests carry. */
  token: '',
  error: { email: '', password: '' },
  showLoginErrorModal: false,
  loginErrorMessage: '',
  passwordReset: { email: '', error: '' },
  passwordResetToken: {
    email: '',
    password: '',
    confirmPassword: '',
    /** The token of the reset link. */
    token: '',
    /** The session token that the server gives after a reset. */
    authToken: '',
    error: { email: '', password: '', confirmPassword: '' },
  },
};

export const auth = slice(
  initialState,
  ({ on, replace, setIn, errorIn, reset }) => ({
    emailChanged: replace('email', types.EMAIL_CHANGED),
    passwordChanged: replace('password', types.PASSWORD_CHANGED),
    loginUserSuccess: on<string>(types.LOGIN_USER_SUCCESS, (_, token) => ({ ...initialState, token })),
    setToken: replace('token', types.SET_TOKEN),
    /** Empties the token that was revoked; one that has taken its place since stays. */
    resetToken: on<string>(types.RESET_TOKEN, (state, revoked) => {
      if (state.token === revoked) state.token = '';
    }),
    updateLoginFieldError: on<{ prop: 'email' | 'password'; error: string }>(
      types.UPDATE_LOGIN_FIELD_ERROR,
      (state, { prop, error }) => {
        state.error[prop] = error;
      },
    ),
    showLoginErrorModal: on<string>(types.SHOW_ERROR_LOGIN_MODAL, (state, message) => {
      state.showLoginErrorModal = true;
      state.loginErrorMessage = message;
    }),
    hideLoginErrorModal: on(types.HIDE_ERROR_LOGIN_MODAL, state => {
      state.showLoginErrorModal = false;
      state.loginErrorMessage = '';
    }),
    updateResetPasswordStates: setIn('passwordReset', types.UPDATE_RESET_PASSWORD_STATES),
    resetResetPasswordStates: reset(types.RESET_AUTH_MODAL_STATE, 'passwordReset'),
    updateResetPasswordTokenState: setIn('passwordResetToken', types.UPDATE_RESET_PASSWORD_TOKEN_STATES),
    updateResetPasswordTokenError: errorIn('passwordResetToken', types.UPDATE_RESET_PASSWORD_TOKEN_ERROR),
    resetResetPasswordTokenStates: reset(types.RESET_RESET_PASSWORD_TOKEN_STATES, 'passwordResetToken'),
  }),
  { survivesLogout: true },
);
