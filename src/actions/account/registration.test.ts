import { connect } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import { messages } from '@/i18n/messages';
import { store } from '@/store';
import { day } from '@/utils/time/day';
import {
  basicForm,
  fieldUpdate,
  resetField,
  tryRegisterAccountWithFBAndEmail,
  validateFieldsAndRegisterBasicAccount,
  validateMultipleFields,
} from './registration';

jest.mock('@/utils/platform/social', () => ({ getFacebookToken: async () => 'facebook' }));

const bornYearsAgo = (years: number, days = 0) =>
  day(new Date()).subtract(years, 'year').add(days, 'day').format('YYYY-MM-DD');
const fill = (fields: object) =>
  Object.entries(fields).forEach(([prop, value]) => store.dispatch(fieldUpdate({ prop: prop as 'email', value })));
const errors = () => store.getState().registration.error;

const basic = {
  email: 'ada@example.com',
  mobile: '0491 570 156',
  password: 'music123',
  confirmPassword: 'music123',
  firstName: 'Ada',
  lastName: 'Lee',
};
const student = {
  ...basic,
  gender: 'female',
  dob: bornYearsAgo(20),
  address1: '1 High Street',
  suburb: 'Kew',
  postcode: '3101',
  countryRegion: 'AU',
  countryState: 'Victoria',
};
const teacher = { ...student, institutionType: 'Studio', qualification: 'AMusA' };

/** Whether an address is taken, as the server answers; and what arrived there. */
let isTaken: (email: string) => Promise<boolean>;
let sent: [path: string, fields: object][];

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(resetField());
  isTaken = async () => false;
  sent = [];
  connect(async ({ path }, _, body) => {
    if (path === 'email/check') return { checkResult: { isExist: await isTaken((body as typeof basic).email) } };
    sent.push([path, Object.fromEntries(body as [string, unknown][])]);
  });
});
afterEach(() => {
  jest.restoreAllMocks();
});

test.each([
  ['Student', student, {}],
  [
    'Student',
    { ...student, password: 'music12', confirmPassword: 'music12' },
    { password: messages.passwordMustBeAtLeast8Chars },
  ],
  ['Student', { ...student, confirmPassword: 'music13' }, { confirmPassword: messages.passwordDontMatch }],
  [
    'Student',
    { ...student, gender: '', dob: '' },
    { gender: messages.pleaseSelectYourGender, dob: messages.pleaseSelectDateOfBirth },
  ],
  ['Student', { ...student, dob: bornYearsAgo(18) }, {}],
  ['Student', { ...student, dob: bornYearsAgo(18, 1) }, { guardianName: messages.fieldCannotEmpty }],
  [
    'Student',
    { ...student, dob: bornYearsAgo(13, 1), guardianName: 'Mo Lee' },
    { dob: messages.atLeastThirteenYearsOld },
  ],
  ['Teacher', teacher, {}],
  ['Teacher', { ...teacher, dob: bornYearsAgo(16, 1) }, { dob: messages.atLeastSixteenYearsOldToBeTeacher }],
  [
    'Teacher',
    { ...teacher, institutionType: 'Others', qualification: ' ' },
    { teachAddress: messages.fieldCannotEmpty, qualification: messages.fieldCannotEmpty },
  ],
] as const)('%s with %j: %j', async (role, form, expected) => {
  fill(form);
  const end = await store.dispatch(validateMultipleFields(role));
  expect(Object.fromEntries(Object.entries(errors()).filter(([, error]) => error))).toEqual(expected);
  const isGood = !Object.keys(expected).length;
  expect(end?.mode).toBe(isGood ? 'success' : undefined);
  expect(sent).toHaveLength(isGood ? 1 : 0);
});

test('an address that is taken or unchecked registers nobody', async () => {
  fill(basic);
  isTaken = async () => true;
  await store.dispatch(validateFieldsAndRegisterBasicAccount());
  expect(errors().email).toBe(messages.emailHasExisted);
  isTaken = async () => {
    throw new Error('offline');
  };
  await store.dispatch(validateFieldsAndRegisterBasicAccount());
  expect(errors().email).toBe(messages.checkEmailFail);
  expect(sent).toEqual([]);
  expect(store.getState().common.loading).toBe(false);
});

test('a registration whose answer is lost has worked if the address is taken afterwards', async () => {
  fill(basic);
  let isRegistered = false;
  connect(async ({ path }) => {
    if (path === 'email/check') return { checkResult: { isExist: isRegistered } };
    isRegistered = true;
    throw new NoAnswer();
  });
  expect(await store.dispatch(validateFieldsAndRegisterBasicAccount())).toMatchObject({ mode: 'success' });
});

test('a Facebook account whose registration is left unanswered is looked up, and signs in', async () => {
  // There is no screen to move.
  jest.spyOn(console, 'error').mockImplementation();
  let isRegistered = false;
  connect(async ({ path }) => {
    if (path === 'facebook/email/submit') {
      isRegistered = true;
      throw 500;
    }
    if (path === 'facebook/token') return isRegistered ? { token: 'a' } : { noEmail: true };
    return { user: { id: 1, verified: 1, vmxRole: ['Student'] }, initData: {}, appSettings: {} };
  });
  expect(await store.dispatch(tryRegisterAccountWithFBAndEmail({ email: 'zoe@example.com' }))).toBeNull();
  expect(store.getState().auth.token).toBe('a');
});

test('a late answer about an address never marks a newer one', async () => {
  let answer = (_: boolean) => {};
  isTaken = email =>
    email === 'taken@example.com'
      ? new Promise(resolve => {
          answer = resolve;
        })
      : Promise.resolve(false);
  fill({ email: 'taken@example.com' });
  const late = store.dispatch(basicForm.check('email'));
  fill({ email: 'free@example.com' });
  await store.dispatch(basicForm.check('email'));
  answer(true);
  await late;
  expect(errors().email).toBe('');
});
