import type { AppleAccount } from '@/utils/platform/appleAccount';
import { examBoard, platform, returns, unread } from './endpoint';
import type { AppSettings, DeviceInfo, InitData } from './startUp';
import type { UserRecord } from './user';

const { post } = platform;

/** What every sign-in and sign-out tells of the phone: where its notifications go, and what it is. */
type Device = { osPlayerId: string; getuiId: string; deviceInfo: DeviceInfo };
const device = ({ osPlayerId, getuiId, deviceInfo }: Device) => ({ ospid: osPlayerId, getuiId, deviceInfo });

type Token = { token: string };

export const getToken = post(
  'token',
  ({ email, password, ...rest }: Device & { email: string; password: string }) => ({
    email,
    password,
    ...device(rest),
  }),
  returns<Token>,
  { token: false },
);
/** Without a token when the account is new and Facebook gives no e-mail address. */
export const getTokenByFB = post(
  'facebook/token',
  ({ fbToken, ...rest }: Device & { fbToken: string }) => ({ _t: fbToken, ...device(rest) }),
  returns<(Token & { noEmail?: false }) | { noEmail: true; socialMediaPlatform: string }>,
  { token: false },
);
export const getTokenByGoogle = post(
  'google/token',
  ({ googleToken, ...rest }: Device & { googleToken: string }) => ({ _t: googleToken, ...device(rest) }),
  returns<Token>,
  { token: false },
);
export const getTokenByWX = post(
  'wechat/token',
  ({ wxCode, ...rest }: Device & { wxCode: string }) => ({ _c: wxCode, ...device(rest) }),
  returns<Token>,
  { token: false },
);
export const getTokenByAppleSignIn = post(
  'apple/token',
  ({ data, ...rest }: Device & { data: AppleAccount }) => ({ _d: data, ...device(rest) }),
  returns<Token>,
  { token: false },
);

export const getLoginInitData = examBoard.post(
  'v2/init/login',
  ({ deviceInfo }: { deviceInfo: DeviceInfo }) => ({ deviceInfo }),
  returns<{ user: UserRecord; initData?: InitData | null; appSettings?: AppSettings | null }>,
);
export const revokeToken = post('token/revoke', device, returns<unknown>, { ...unread, outlivesSession: true });

/** The staff identity of the signed-in user. */
export const getAdminToken = post('admin/token', device, returns<Token>);
/** Back from the staff identity. */
export const getPreviousToken = post('admin/previous-token', device, returns<Token>);
/** Lets an administrator act as the user `uid`. */
export const adminLoginAs = post(
  'login-as',
  ({ uid, deviceInfo }: { uid: number; deviceInfo: DeviceInfo }) => ({ uid, deviceInfo }),
  returns<Token>,
);

export const sendResetPasswordEmail = post(
  'password/email',
  ({ email }: { email: string }) => ({ email }),
  returns<unknown>,
  { token: false },
);
/** `token` is that of the reset link; the answer's signs the user in. */
export const resetPassword = post(
  'password/reset',
  ({ email, password, token }: { email: string; password: string; token: string }) => ({
    t: token,
    e: email,
    p: password,
  }),
  returns<Token>,
  { token: false },
);
