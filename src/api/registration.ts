import { examBoard, form, pictureFile, platform, returns } from './endpoint';
import type { TeachLocation } from './startUp';

type Account = { email: string; password: string; firstName: string; lastName: string; mobile: string };

/** The sign-up form that students and teachers share. */
type FullAccount = Account & {
  gender: string;
  dob: string;
  address1: string;
  address2: string;
  suburb: string;
  postcode: string;
  countryRegion: number | string;
  countryState: string;
  landline: string;
  subscribed: boolean;
  /** The local path of a chosen picture. */
  avatarUrl: string;
};

const credentials = ({ email, password, firstName, lastName }: Omit<Account, 'mobile'>) => ({
  email,
  password,
  firstName,
  lastName,
});
const picture = (avatarUrl: string) => (avatarUrl ? pictureFile(avatarUrl) : null);
const details = (account: FullAccount) => ({
  gender: account.gender,
  address1: account.address1,
  address2: account.address2,
  suburb: account.suburb,
  postcode: account.postcode,
  countryId: account.countryRegion,
  state: account.countryState,
  landline: account.landline,
  mobile: account.mobile,
  dob: account.dob,
});

export const getTeachLocations = platform.get('institutiontypes', returns<{ teachLocations: TeachLocation[] }>, {
  token: false,
});
export const checkEmailExistence = platform.post(
  'email/check',
  ({ email }: { email: string }) => ({ email }),
  returns<{ checkResult: { isExist: boolean } }>,
  { token: false },
);

export const registerTeacherAccount = examBoard.post(
  'teacher',
  (account: FullAccount & { institutionType: number | string; teachAddress: string; qualification: string }) =>
    form({
      ...credentials(account),
      avatar: picture(account.avatarUrl),
      ...details(account),
      teachLocation: account.institutionType,
      teachAddress: account.teachAddress || null,
      qualification: account.qualification,
      subscribe: account.subscribed,
    }),
  returns<unknown>,
  { token: false },
);

export const registerStudentAccount = examBoard.post(
  'student',
  (account: FullAccount & { guardianName: string }) =>
    form({
      ...credentials(account),
      avatar: picture(account.avatarUrl),
      guardianName: account.guardianName || null,
      ...details(account),
      subscribe: account.subscribed,
    }),
  returns<unknown>,
  { token: false },
);

/** The quick registration. Whether the user is a student or a teacher is settled later. */
export const registerBasicAccount = platform.post(
  'user',
  (account: Account & { referralCode?: string }) =>
    form({ ...credentials(account), mobile: account.mobile, referralCode: account.referralCode || null }),
  returns<unknown>,
  { token: false },
);

type FacebookSignIn = { fbToken: string; email: string; osPlayerId: string; getuiId: string };

/** For a Facebook account without an e-mail address. An address that has an account asks for its password. */
export const registerAccountWithFBAndEmail = platform.post(
  'facebook/email/submit',
  ({ fbToken, email, osPlayerId, getuiId }: FacebookSignIn) => ({ _t: fbToken, email, ospid: osPlayerId, getuiId }),
  returns<{ token: string; emailExists?: false } | { emailExists: true; socialMediaPlatform: string }>,
  { token: false },
);
export const linkFBAccountWithCredentials = platform.post(
  'facebook/existing/authenticate',
  ({ fbToken, email, password, osPlayerId, getuiId }: FacebookSignIn & { password: string }) => ({
    _t: fbToken,
    email,
    _p: password,
    ospid: osPlayerId,
    getuiId,
  }),
  returns<{ token: string }>,
  { token: false },
);
export const registerAccountWithWXAndEmail = examBoard.post(
  'wechat/email/submit',
  ({ wxToken, defaultEmail, email }: { wxToken: string; defaultEmail: string; email: string }) => ({
    _t: wxToken,
    defaultEmail,
    email,
  }),
  returns<{ token: string }>,
  { token: false },
);
