import { connect, type FormField } from '@/api/endpoint';
import { NoAnswer } from '@/api/failures';
import type { UserRecord } from '@/api/user';
import { messages } from '@/i18n/messages';
import { user } from '@/reducers/user';
import { store } from '@/store';
import { emailForm, validateFieldsAndChangeEmail } from './changeEmail';
import { getStudentProfileForTeacher, studentForm, validateAndSaveStudentProfile } from './students';
import { getUserProfileInfo, setUserState, validateAndSaveUserProfile } from './user';

const { setUserProfileState, updateEditEmailField } = user.actions;

const { dispatch, getState } = store;
const bornYearsAgo = (years: number) => `${new Date().getFullYear() - years}-01-01`;

const mia: UserRecord = {
  id: 1,
  email: 'mia@example.com',
  firstName: 'Mia',
  lastName: 'Chen',
  gender: 'female',
  dob: bornYearsAgo(30),
  countryId: 'AU',
  provinceId: 'VIC',
  mobile: '0491570001',
  vmxRole: ['Student'],
  basic: 0,
};
const teacher: Partial<UserRecord> = { vmxRole: ['Teacher'], qualification: 'BMus' };

/** Answers by path; what was sent is in `sent`. */
let answers: Record<string, unknown>;
const sent: Record<string, FormField[]> = {};
const begin = (record: Partial<UserRecord> = {}) => dispatch(user.actions.setUserProfile({ ...mia, ...record }));

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  answers = { 'email/check': { checkResult: { isExist: false } }, 'user/profile': { data: mia } };
  for (const path of Object.keys(sent)) delete sent[path];
  connect(async ({ method }, path, body) => {
    if (method === 'POST') sent[path] = body as FormField[];
    const given = answers[path];
    const answer = await (typeof given === 'function' ? given() : given);
    if (answer === undefined) throw 500;
    return answer;
  });
  dispatch(user.actions.resetUserProfileFieldError());
  dispatch(user.actions.resetEditEmailField());
});
afterEach(() => jest.restoreAllMocks());

test.each<[string, Partial<UserRecord>, '' | 'Student' | 'Teacher', Record<string, string>]>([
  ['a student of two years', { dob: bornYearsAgo(2) }, '', { dob: messages.atLeastThreeYearsOld }],
  [
    'a teacher of fifteen',
    { ...teacher, dob: bornYearsAgo(15) },
    '',
    { dob: messages.atLeastSixteenYearsOldToBeTeacher },
  ],
  [
    'a teacher-to-be of fifteen',
    { basic: 1, qualification: 'BMus', teachLocation: 'Home', dob: bornYearsAgo(15) },
    'Teacher',
    { dob: messages.atLeastSixteenYearsOldToBeTeacher },
  ],
  ['somebody without a place', { countryId: null }, '', { countryId: messages.pleaseSelectACountry }],
  [
    'a teacher-to-be without an institution',
    { basic: 1, qualification: 'BMus' },
    'Teacher',
    { teachLocation: messages.pleaseSelectAnInstitutionType },
  ],
  [
    'a teacher at an institution without a name',
    { ...teacher, teachLocation: 'Others', teachAddress: ' ' },
    '',
    { teachAddress: messages.fieldCannotEmpty },
  ],
  ['a wrong business number', { ...teacher, abn: '123' }, '', { abn: messages.abnWrongFormat }],
  ["a wrong business number that isn't shown", { ...teacher, abn: '123', countryId: 'NZ' }, '', {}],
  [
    'an account without an e-mail address',
    { basic: 1, email: 'To@Update@Email@1' },
    'Student',
    { newEmail: messages.fieldCannotEmpty, retypeNewEmail: messages.fieldCannotEmpty },
  ],
])('the profile of %s', async (_, record, role, errors) => {
  begin(record);
  dispatch(setUserState({ prop: 'upgradeAccountRole', value: role }));
  await dispatch(validateAndSaveUserProfile());
  const { userProfileError, editEmailFields } = getState().user;
  expect(
    Object.fromEntries(Object.entries({ ...userProfileError, ...editEmailFields.error }).filter(([, error]) => error)),
  ).toEqual(errors);
  expect('user/profile' in sent).toBe(Object.keys(errors).length === 0);
});

test('a young student needs consent to complete the account', async () => {
  begin({ basic: 1, dob: bornYearsAgo(12) });
  dispatch(setUserState({ prop: 'upgradeAccountRole', value: 'Student' }));
  expect(await dispatch(validateAndSaveUserProfile())).toBeNull();
  expect(sent).toEqual({});

  dispatch(setUserProfileState({ prop: 'permitted', value: true }));
  expect(await dispatch(validateAndSaveUserProfile())).toMatchObject({ mode: 'success' });
  expect(sent['user/profile']).toContainEqual(['vmxRole', 'Student']);
  expect(getState().user.upgradeAccountRole).toBe('');
});

test.each([
  ['is complete if the server has it so', { basic: 0, vmxRole: ['Teacher'] }, { mode: 'success' }, 0],
  ['stays as it was, to be sent again', { basic: 1 }, null, 1],
])('an account whose completion got no answer %s', async (_, onServer, end, basic) => {
  const before: Partial<UserRecord> = { basic: 1, qualification: 'BMus', teachLocation: 'Home' };
  begin(before);
  dispatch(setUserState({ prop: 'upgradeAccountRole', value: 'Teacher' }));
  let isLost = false;
  answers['user/profile'] = () => {
    if (isLost) return { data: { ...mia, ...before, ...onServer } };
    isLost = true;
    throw new NoAnswer();
  };
  const result = await dispatch(validateAndSaveUserProfile());
  expect(result && { mode: result.mode }).toEqual(end);
  expect(getState().user.user.basic).toBe(basic);
});

test('an unknown teacher id is named as the reason, and can be taken out', async () => {
  begin({ privateStudioId: 'T9' });
  answers['teacher/exist?privatestudioid=T9'] = { isExist: false };
  expect(await dispatch(validateAndSaveUserProfile())).toBeNull();
  expect(getState().user.userProfileError.privateStudioId).toBe(messages.teacherIdDoesNotExist);
  expect(sent).toEqual({});

  dispatch(setUserProfileState({ prop: 'privateStudioId', value: '' }));
  expect(await dispatch(validateAndSaveUserProfile())).toMatchObject({ mode: 'success' });
});

test('a student’s profile is saved with what others have changed of it since, and as it was changed here', async () => {
  let onServer = mia;
  answers['teacher/student/1'] = () => ({ data: onServer });
  const save = async (mobile: string) => {
    dispatch(studentForm.change({ prop: 'mobile', value: mobile }));
    const end = await dispatch(validateAndSaveStudentProfile());
    return [end?.mode, Object.fromEntries(sent['teacher/student/1'])];
  };
  await dispatch(getStudentProfileForTeacher({ studentId: 1 }));
  onServer = { ...mia, lastName: 'Chen-Li', cityId: 'MEL', mobile: '0491570002' };
  const theirs = { lastName: 'Chen-Li', cityId: 'MEL' };
  expect(await save('0491570003')).toEqual(['success', expect.objectContaining({ ...theirs, mobile: '0491570003' })]);
  // It may have arrived without an answer.
  expect(await save(mia.mobile!)).toEqual(['success', expect.objectContaining({ ...theirs, mobile: mia.mobile })]);
});

test('what is being typed survives a late reload and a failed save', async () => {
  begin();
  const reload = dispatch(getUserProfileInfo());
  dispatch(setUserProfileState({ prop: 'firstName', value: 'Mimi' }));
  answers['user/profile'] = undefined;
  await reload;
  expect(getState().user).toMatchObject({ hasUserChanged: true, userToBeEdited: { firstName: 'Mimi' } });
  expect(await dispatch(validateAndSaveUserProfile())).toMatchObject({
    mode: 'error',
    content: messages.updateProfileFail,
  });
  expect(getState().user).toMatchObject({ hasUserChanged: true, userToBeEdited: { firstName: 'Mimi' } });

  answers['user/profile'] = { data: { ...mia, lastName: 'Chen-Li' } };
  await dispatch(getUserProfileInfo());
  expect(getState().user).toMatchObject({
    hasUserChanged: true,
    userToBeEdited: { firstName: 'Mimi', lastName: 'Chen-Li' },
    user: { firstName: 'Mia' },
  });
});

test('what is typed while the profile is saved stays to be saved', async () => {
  begin();
  dispatch(setUserProfileState({ prop: 'firstName', value: 'Mimi' }));
  let save = (_: unknown) => {};
  answers['user/profile'] = new Promise(resolve => {
    save = resolve;
  });
  const end = dispatch(validateAndSaveUserProfile());
  await new Promise(resolve => setTimeout(resolve));
  dispatch(setUserProfileState({ prop: 'lastName', value: 'Chen-Li' }));
  save({ data: { ...mia, firstName: 'Mimi' } });
  expect(await end).toMatchObject({ mode: 'success' });
  expect(getState().user).toMatchObject({
    hasUserChanged: true,
    user: { firstName: 'Mimi', lastName: 'Chen' },
    userToBeEdited: { lastName: 'Chen-Li' },
  });
});

const typeEmail = (value: string) => dispatch(updateEditEmailField({ prop: 'newEmail', value }));

test('a late check of an address never marks a newer one', async () => {
  begin();
  answers['email/check'] = Promise.resolve({ checkResult: { isExist: true } });
  typeEmail('taken@example.com');
  const check = dispatch(emailForm.check('newEmail'));
  typeEmail('free@example.com');
  await check;
  expect(getState().user.editEmailFields.error.newEmail).toBe('');
});

test.each([
  ['changed', { success: true }, { mode: 'success' }, 'new@example.com'],
  ['refused without a reason', { success: false }, { mode: 'error', content: messages.emailChangeFail }, mia.email],
  [
    'refused for the password',
    () => Promise.reject(401),
    { mode: 'error', content: messages.incorrectLoginCredentials },
    mia.email,
  ],
  ['changed without an answer', () => Promise.reject(502), { mode: 'success' }, 'new@example.com'],
])('an e-mail address that is %s', async (name, answer, result, email) => {
  begin();
  answers['user/email'] = answer;
  if (name === 'changed without an answer') answers['user/profile'] = { data: { ...mia, email } };
  typeEmail('new@example.com');
  dispatch(updateEditEmailField({ prop: 'retypeNewEmail', value: 'new@example.com' }));
  dispatch(updateEditEmailField({ prop: 'password', value: 'music123' }));
  expect(await dispatch(validateFieldsAndChangeEmail())).toMatchObject(result);
  expect(getState().user.user.email).toBe(email);
});
