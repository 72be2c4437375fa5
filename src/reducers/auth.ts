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
    emailChanged: replace('email'),
    passwordChanged: replace('password'),
    loginUserSuccess: on<string>(({ session }, token) => ({
      ...initialState,
      token,
      session: session + 1,
    })),
    /** Takes a token that belongs to the same person as the former one. */
    setToken: replace('token'),
    resetToken: on(state => {
      state.token = '';
      state.session++;
    }),
    updateLoginFieldError: on<{ prop: 'email' | 'password'; error: string }>((state, { prop, error }) => {
      state.error[prop] = error;
    }),
    updateResetPasswordStates: setIn('passwordReset'),
    updateResetPasswordError: errorIn('passwordReset'),
    resetResetPasswordStates: reset('passwordReset'),
    updateResetPasswordTokenState: setIn('passwordResetToken'),
    updateResetPasswordTokenError: errorIn('passwordResetToken'),
    resetResetPasswordTokenStates: reset('passwordResetToken'),
  }),
  { survivesLogout: true },
);
