import { slice } from './slice';

const fields = {
  email: '',
  password: '',
  confirmPassword: '',
  firstName: '',
  lastName: '',
  guardianName: '',
  gender: '',
  dob: '',
  address1: '',
  address2: '',
  suburb: '',
  postcode: '',
  countryRegion: '' as number | string,
  countryState: '',
  landline: '',
  mobile: '',
  institutionType: '' as number | string,
  teachAddress: '',
  qualification: '',
  teacherId: '',
  avatarUrl: '',
  socialMediaEmail: '',
  passwordOnVMXForSocialMediaLogIn: '',
  referralCode: '',
};

const initialState = {
  ...fields,
  subscribed: false,
  error: {} as Partial<Record<keyof typeof fields, string>>,
  hasRegistrationChanged: false,
};

export type RegistrationField = keyof typeof fields;

export const registration = slice(
  initialState,
  ({ on, reset }) => ({
    fieldUpdate: on<{ prop: RegistrationField | 'subscribed'; value: string | number | boolean }>(
      (state, { prop, value }) => {
        Object.assign(state, { [prop]: value, hasRegistrationChanged: true });
      },
    ),
    fieldErrorUpdate: on<{ prop: RegistrationField; error: string }>((state, { prop, error }) => {
      state.error[prop] = error;
    }),
    resetField: reset(),
  }),
  { survivesLogout: true },
);
