import * as api from '@/api/registration';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { registration, type RegistrationField } from '@/reducers/registration';
import type { State, Thunk } from '@/store';
import { calculateAge } from '@/utils/time/ages';
import { getConfirmationError, getEmailError, getPasswordError, getTextError } from '@/utils/form/fieldErrors';
import { replace } from '@/utils/navigation';
import { getFacebookToken } from '@/utils/platform/social';
import { enterWith, reportLoginFailure, showLoginErrorModal } from './auth';
import { askAboutEmail, askAboutTeacherId } from './fieldQuestions';
import { describe, wait } from '@/actions/request';
import { endWith, inSteps, result, type Result } from '@/actions/results';
import { loginUserAndSaveTokenV2 } from './session';

const { ROLE } = STRING;
const { fieldErrorUpdate, updateMultipleFieldError } = registration.actions;
export const { fieldUpdate, resetField } = registration.actions;

type Form = State['registration'];

/** What a full registration makes of a person. */
export type RegistrationRole = typeof ROLE.STUDENT | typeof ROLE.TEACHER;

const OTHER_INSTITUTION = 'Others';

/** Whether the form has the field `teachAddress`. */
export const asksForInstitution = ({ institutionType }: Form) => institutionType === OTHER_INSTITUTION;
/** Whether the form has the field `guardianName`. */
export const asksForGuardian = ({ dob }: Form) => Boolean(dob) && calculateAge(dob) < 18;

function getDobError(dob: string, role?: RegistrationRole) {
  if (!dob) return messages.pleaseSelectDateOfBirth;
  const age = calculateAge(dob);
  if (role === ROLE.TEACHER && age < 16) return messages.atLeastSixteenYearsOldToBeTeacher;
  return role === ROLE.STUDENT && age < 13 ? messages.atLeastThirteenYearsOld : '';
}

/** What the app itself can tell of a field. */
function getFieldError(prop: RegistrationField, form: Form, role?: RegistrationRole) {
  switch (prop) {
    case 'email':
      return getEmailError(form.email);
    case 'password':
      return getPasswordError(form.password);
    case 'confirmPassword':
      return getConfirmationError(form.confirmPassword, form.password);
    case 'dob':
      return getDobError(form.dob, role);
    case 'gender':
      return form.gender ? '' : messages.pleaseSelectYourGender;
    case 'countryRegion':
      return form.countryRegion ? '' : messages.pleaseSelectACountry;
    case 'institutionType':
      return form.institutionType ? '' : messages.pleaseSelectAnInstitutionType;
    case 'teachAddress':
      return asksForInstitution(form) ? getTextError(form.teachAddress) : '';
    case 'guardianName':
      return asksForGuardian(form) ? getTextError(form.guardianName) : '';
    case 'teacherId':
      return '';
    default:
      return getTextError(form[prop]);
  }
}

/** What only the server can tell of a field. */
const questions: Partial<Record<RegistrationField, (value: string) => Promise<string>>> = {
  email: askAboutEmail,
  teacherId: askAboutTeacherId,
};

/** Checks a field that the person has left. */
export const validateField =
  (prop: RegistrationField, role?: RegistrationRole): Thunk<Promise<void>> =>
  async (dispatch, getState) => {
    const form = getState().registration;
    const error = getFieldError(prop, form, role);
    dispatch(fieldErrorUpdate({ prop, error }));
    if (prop === 'password' && form.confirmPassword) void dispatch(validateField('confirmPassword'));
    const value = String(form[prop]);
    const ask = questions[prop];
    if (error || !ask || !value) return;
    const answer = await ask(value);
    if (getState().registration[prop] === value) dispatch(fieldErrorUpdate({ prop, error: answer }));
  };

/** Checks the whole form and writes all its errors at once. Gives whether there are none. */
const checkForm =
  (fields: readonly RegistrationField[], role?: RegistrationRole): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const form = getState().registration;
    const error: Form['error'] = Object.fromEntries(fields.map(prop => [prop, getFieldError(prop, form, role)]));
    error.email ||= await askAboutEmail(form.email);
    dispatch(updateMultipleFieldError(error));
    return !Object.values(error).some(Boolean);
  };

type Registration = {
  fields: readonly RegistrationField[];
  role?: RegistrationRole;
  send: (form: Form) => Promise<unknown>;
  title: string;
  success: (email: string) => string;
};

/** Registers the account. Gives null when there is something to mend first. */
const register =
  ({ fields, role, send, title, success }: Registration): Thunk<Promise<Result | null>> =>
  dispatch => {
    const steps = inSteps(async (_, getState) => {
      if (!(await dispatch(checkForm(fields, role)))) return null;
      const form = getState().registration;
      await send(form).catch(endWith(title, messages.accountRegistrationFail));
      return result('success', title, success(form.email));
    });
    return dispatch(wait(dispatch(steps)));
  };

const basicFields = ['email', 'mobile', 'password', 'confirmPassword', 'firstName', 'lastName'] as const;
const fullFields = [
  ...basicFields,
  'gender',
  'dob',
  'address1',
  'suburb',
  'postcode',
  'countryRegion',
  'countryState',
] as const;

export const validateFieldsAndRegisterBasicAccount = () =>
  register({
    fields: basicFields,
    send: api.registerBasicAccount,
    title: labels.accountRegistration,
    success: () => messages.candidateRegistrationSuccess,
  });

export const validateMultipleFields = (role: RegistrationRole) =>
  register(
    role === ROLE.TEACHER
      ? {
          fields: [...fullFields, 'institutionType', 'teachAddress', 'qualification'],
          role,
          send: api.registerTeacherAccount,
          title: labels.teacherRegistration,
          success: email => fillIn(messages.teacherRegistrationSuccess, email),
        }
      : {
          fields: [...fullFields, 'guardianName'],
          role,
          send: api.registerStudentAccount,
          title: labels.candidateRegistration,
          success: () => messages.candidateRegistrationSuccess,
        },
  );

/** Finishes the sign-in of a Facebook account that has no e-mail address. */
export const tryRegisterAccountWithFBAndEmail =
  ({ email }: { email: string }): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      const fbToken = await getFacebookToken();
      if (!fbToken) return;
      const finish = async () => {
        const answer = await api.registerAccountWithFBAndEmail({ fbToken, email });
        if (answer.emailExists)
          replace('socialMediaPasswordScreen', { email, socialMediaPlatform: answer.socialMediaPlatform });
        else await dispatch(loginUserAndSaveTokenV2(answer.token));
      };
      await dispatch(wait(finish()));
    } catch (error) {
      console.warn('registration:', describe(error));
      dispatch(showLoginErrorModal(messages.accountRegistrationFail));
    }
  };

export const tryRegisterAccountWithWXAndEmail =
  (account: { wxToken: string; defaultEmail: string; email: string }): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      await dispatch(enterWith(() => api.registerAccountWithWXAndEmail(account)));
    } catch (error) {
      console.warn('registration:', describe(error));
      dispatch(showLoginErrorModal(messages.accountRegistrationFail));
    }
  };

/** Lets a Facebook account sign in to the account that has its e-mail address already. */
export const tryLinkFBAccountWithCrendentials =
  ({ email, password }: { email: string; password: string }): Thunk<Promise<void>> =>
  async dispatch => {
    try {
      const fbToken = await getFacebookToken();
      if (fbToken) await dispatch(enterWith(() => api.linkFBAccountWithCredentials({ fbToken, email, password })));
    } catch (error) {
      dispatch(reportLoginFailure(error));
    }
  };
