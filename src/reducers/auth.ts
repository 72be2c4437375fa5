import * as types from '@/constants/actionTypes';
import { slice } from './slice';

const initialState = {
  email: '',
  password: '',
  /** The session token that requests carry. */
  token: '',
  /** Changes whenever somebody signs in or out. */
  session: 0,
  error: { email: '', password: '' },
  passwordReset: { email: '', error: { email: '' } },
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
    loginUserSuccess: on<string>(types.LOGIN_USER_SUCCESS, ({ session }, token) => ({
      ...initialState,
      token,
      session: session + 1,
    })),
    /** Takes a token that belongs to the same person as the former one. */
    setToken: replace('token', types.SET_TOKEN),
    resetToken: on(types.RESET_TOKEN, state => {
      state.token = '';
      state.session++;
    }),
    updateLoginFieldError: on<{ prop: 'email' | 'password'; error: string }>(
      types.UPDATE_LOGIN_FIELD_ERROR,
      (state, { prop, error }) => {
        state.error[prop] = error;
      },
    ),
    updateResetPasswordStates: setIn('passwordReset', types.UPDATE_RESET_PASSWORD_STATES),
    updateResetPasswordError: errorIn('passwordReset', types.UPDATE_RESET_PASSWORD_ERROR),
    resetResetPasswordStates: reset(types.RESET_AUTH_MODAL_STATE, 'passwordReset'),
    updateResetPasswordTokenState: setIn('passwordResetToken', types.UPDATE_RESET_PASSWORD_TOKEN_STATES),
    updateResetPasswordTokenError: errorIn('passwordResetToken', types.UPDATE_RESET_PASSWORD_TOKEN_ERROR),
    resetResetPasswordTokenStates: reset(types.RESET_RESET_PASSWORD_TOKEN_STATES, 'passwordResetToken'),
  }),
  { survivesLogout: true },
);
