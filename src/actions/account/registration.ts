import { getTokenByFB } from '@/api/auth';
import * as api from '@/api/registration';
import { form } from '@/actions/form';
import { ours } from '@/actions/request';
import { endWith, result, task, type Task } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { registration, type RegistrationField } from '@/reducers/registration';
import type { State } from '@/store';
import { calculateAge } from '@/utils/time/ages';
import { getConfirmationError, getEmailError, getPasswordError, getTextError } from '@/utils/form/fieldErrors';
import { replace } from '@/utils/navigation';
import { askFacebook } from './facebook';
import { enterWith } from './auth';
import { askAboutEmail, askAboutTeacherId } from './fieldQuestions';
import { deviceOf, loginUserAndSaveTokenV2 } from './session';

const { ROLE } = STRING;
const { fieldErrorUpdate } = registration.actions;
export const { fieldUpdate, resetField } = registration.actions;

type Values = State['registration'];

/** What a full registration makes of a person. */
export type RegistrationRole = typeof ROLE.STUDENT | typeof ROLE.TEACHER;

const OTHER_INSTITUTION = 'Others';

/** Whether the form has the field `teachAddress`. */
export const asksForInstitution = ({ institutionType }: Values) => institutionType === OTHER_INSTITUTION;
/** Whether the form has the field `guardianName`. */
export const asksForGuardian = ({ dob }: Values, now: Date) => Boolean(dob) && calculateAge(dob, now) < 18;

function getDobError(dob: string, role?: RegistrationRole) {
  if (!dob) return messages.pleaseSelectDateOfBirth;
  const age = calculateAge(dob, new Date());
  if (role === ROLE.TEACHER && age < 16) return messages.atLeastSixteenYearsOldToBeTeacher;
  return role === ROLE.STUDENT && age < 13 ? messages.atLeastThirteenYearsOld : '';
}

/** What the app itself can tell of a field. */
function getFieldError(prop: RegistrationField, form: Values, role?: RegistrationRole) {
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
      return asksForGuardian(form, new Date()) ? getTextError(form.guardianName) : '';
    case 'teacherId':
    case 'address2':
    case 'landline':
    case 'referralCode':
      return '';
    default:
      return getTextError(form[prop]);
  }
}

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

const registrationForm = (fields: readonly RegistrationField[], role?: RegistrationRole) =>
  form({
    values: ({ registration }: State) => registration,
    errors: ({ registration }: State) => registration.error,
    change: change => fieldUpdate(change as Parameters<typeof fieldUpdate>[0]),
    tell: fieldErrorUpdate,
    reset: resetField,
    fields: () => fields,
    check: (prop, { registration }) => getFieldError(prop, registration, role),
    ask: { email: askAboutEmail, teacherId: askAboutTeacherId },
    repeats: { password: 'confirmPassword' },
  });

export const basicForm = registrationForm(basicFields);
export const fullForms = {
  Student: registrationForm([...fullFields, 'guardianName'], ROLE.STUDENT),
  Teacher: registrationForm([...fullFields, 'institutionType', 'teachAddress', 'qualification'], ROLE.TEACHER),
};

type Registration = {
  send: (form: Values) => Promise<unknown>;
  title: string;
  success: (email: string) => string;
};

const register =
  ({ send, title, success }: Registration): Task =>
  async (dispatch, getState) => {
    const { registration: typed } = getState();
    // The address was free before, so an account that has it now is this one.
    const lookUp = async () =>
      (await api.checkEmailExistence({ email: typed.email })).checkResult.isExist ? {} : null;
    await dispatch(findOutIfLost(send(typed), title, { lookUp, canRepeat: true })).catch(
      endWith(title, messages.accountRegistrationFail),
    );
    return result('success', title, success(typed.email));
  };

export const validateFieldsAndRegisterBasicAccount = () =>
  basicForm.submit(
    register({
      send: api.registerBasicAccount,
      title: labels.accountRegistration,
      success: () => messages.candidateRegistrationSuccess,
    }),
  );

export const validateMultipleFields = (role: RegistrationRole) =>
  fullForms[role].submit(
    register(
      role === ROLE.TEACHER
        ? {
            send: api.registerTeacherAccount,
            title: labels.teacherRegistration,
            success: email => fillIn(messages.teacherRegistrationSuccess, email),
          }
        : {
            send: api.registerStudentAccount,
            title: labels.candidateRegistration,
            success: () => messages.candidateRegistrationSuccess,
          },
    ),
  );

/** Goes on with the Facebook account that the person has signed in with. */
const withFacebook = (steps: (fbToken: string) => Task) =>
  task(async dispatch => {
    const fbToken = await dispatch(ours(askFacebook())).catch(endWith(labels.error, messages.accountRegistrationFail));
    return fbToken === null ? null : dispatch(steps(fbToken));
  });

/** Finishes the sign-in of a Facebook account that has no e-mail address. */
export const tryRegisterAccountWithFBAndEmail = ({ email }: { email: string }) =>
  withFacebook(fbToken => async (dispatch, getState) => {
    const device = deviceOf(getState());
    const lookUp = async () => {
      const known = await getTokenByFB({ fbToken, ...device });
      return known.noEmail ? null : known;
    };
    const register = api.registerAccountWithFBAndEmail({ fbToken, email, ...device });
    const answer = await dispatch(findOutIfLost(register, labels.connectWithFb, { lookUp })).catch(
      endWith(labels.error, messages.accountRegistrationFail),
    );
    if (!answer.emailExists) return dispatch(loginUserAndSaveTokenV2(answer.token));
    replace('socialMediaPasswordScreen', { email, socialMediaPlatform: answer.socialMediaPlatform });
    return null;
  });

export const tryRegisterAccountWithWXAndEmail = (account: { wxToken: string; defaultEmail: string; email: string }) =>
  task(dispatch =>
    dispatch(
      enterWith(
        () => dispatch(findOutIfLost(api.registerAccountWithWXAndEmail(account), labels.connectWithWX)),
        messages.accountRegistrationFail,
      ),
    ),
  );

/** Lets a Facebook account sign in to the account that has its e-mail address already. */
export const tryLinkFBAccountWithCrendentials = ({ email, password }: { email: string; password: string }) =>
  withFacebook(fbToken =>
    enterWith(device => api.linkFBAccountWithCredentials({ fbToken, email, password, ...device })),
  );
