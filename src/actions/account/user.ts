import * as api from '@/api/user';
import type { EditedUser, UserRecord } from '@/api/user';
import { STRING } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { user as userSlice, type ProfileField } from '@/reducers/user';
import type { State, Thunk } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { calculateAge } from '@/utils/time/ages';
import { isABN, isEmail } from '@/utils/form/checks';
import { getTextError } from '@/utils/form/fieldErrors';
import { holdsRole, type RoleName } from '@/utils/people/roles';
import { alert } from '@/utils/platform/alert';
import { emailForm } from './changeEmail';
import { askAboutTeacherId } from './fieldQuestions';
import { keepUserProfile } from './keepUserProfile';
import { loader, orNull, request, wait } from '@/actions/request';
import { endWith, result, task } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';
import { form } from '@/actions/form';
import { sendNewStudentAutoMessage, sendNewTeacherAutoMessage } from '@/actions/chat/autoMessage';

const { ROLE } = STRING;
const { setUserProfile, setUserProfileState, updateUserProfileFieldError, updateUserLumarisProfileState } =
  userSlice.actions;
export const { setUserState, updateUserState, resetUserProfileFieldError } = userSlice.actions;

const profile = loader();
export const getUserProfileInfo = () =>
  profile(api.getUserProfile, ({ data }, dispatch) => {
    // The newsletter is proposed to whoever completes the account.
    dispatch(keepUserProfile(data.basic === 1 ? { ...data, subscribed: true } : data));
  });

/** Waits for a change to the profile. No earlier answer takes its place, and after a failure all shows as the server has it. */
const change =
  <Answer>(...saving: Parameters<typeof profile.orFail<Answer>>): Thunk<Promise<void>> =>
  dispatch =>
    dispatch(profile.orFail(...saving)).catch(failure => {
      // It may have been saved, and only the answer is lost.
      void dispatch(getUserProfileInfo());
      throw failure;
    });

/** Waits for a change to one field of the profile and shows it as the server has it. */
export const saveProfileField = <Field extends keyof UserRecord>(
  field: Field,
  send: () => Promise<Pick<UserRecord, Field>>,
) =>
  change(send, ({ [field]: value }, dispatch, getState) => {
    dispatch(keepUserProfile({ ...getState().user.user, [field]: value }));
  });

/** Drops what was typed in the profile editor. */
export const leaveUserProfile = (): Thunk => (dispatch, getState) => {
  dispatch(setUserProfile(getState().user.user));
  dispatch(resetUserProfileFieldError());
};

/** What the account is, or what it becomes when its profile is saved. */
export const getProfileRole = (state: State) =>
  state.user.upgradeAccountRole || (isVMXTeacher(state) ? ROLE.TEACHER : ROLE.STUDENT);

/** A social sign-in may have given no e-mail address. */
export const asksForEmail = (state: State) => isIncompleteProfileAccount(state) && !isEmail(state.user.user.email);
export const asksForInstitution = ({ teachLocation }: EditedUser) => teachLocation === 'Others';
/** Teachers in Australia; the place that is stored counts. */
export const asksForAbn = (state: State) => isVMXTeacher(state) && state.user.user.countryId === 'AU';
/** Young students need the consent of a parent or guardian. */
export const asksForConsent = (state: State, now: Date) => {
  const { dob } = state.user.userToBeEdited;
  return (
    isIncompleteProfileAccount(state) &&
    getProfileRole(state) === ROLE.STUDENT &&
    Boolean(dob) &&
    calculateAge(dob, now) < 13
  );
};

function getBirthDateError(dob: EditedUser['dob'], role: string) {
  if (!dob) return messages.pleaseSelectDateOfBirth;
  const age = calculateAge(dob, new Date());
  if (role === ROLE.TEACHER) return age < 16 ? messages.atLeastSixteenYearsOldToBeTeacher : '';
  return age < 3 ? messages.atLeastThreeYearsOld : '';
}

export function getProfileError(prop: ProfileField, edited: EditedUser, role: string = ROLE.STUDENT) {
  switch (prop) {
    case 'gender':
      return edited.gender ? '' : messages.pleaseSelectYourGender;
    case 'dob':
      return getBirthDateError(edited.dob, role);
    case 'countryId':
      return edited.countryId ? '' : messages.pleaseSelectACountry;
    case 'teachLocation':
      return edited.teachLocation ? '' : messages.pleaseSelectAnInstitutionType;
    case 'teachAddress':
      return asksForInstitution(edited) ? getTextError(edited.teachAddress ?? '') : '';
    case 'abn':
      return !edited.abn || isABN(edited.abn) ? '' : messages.abnWrongFormat;
    // Only the server knows, and is asked when the profile is saved.
    case 'privateStudioId':
      return '';
    default:
      return getTextError(edited[prop] ?? '');
  }
}

function fieldsOf(state: State): ProfileField[] {
  const fields: ProfileField[] = ['firstName', 'lastName', 'gender', 'dob', 'countryId', 'mobile'];
  if (getProfileRole(state) === ROLE.TEACHER) fields.push('teachAddress', 'qualification');
  if (state.user.upgradeAccountRole === ROLE.TEACHER) fields.push('teachLocation');
  if (asksForAbn(state)) fields.push('abn');
  if (state.user.userToBeEdited.privateStudioId) fields.push('privateStudioId');
  return fields;
}

export const profileForm = form({
  values: ({ user }: State) => user.userToBeEdited,
  errors: ({ user }: State) => user.userProfileError,
  change: setUserProfileState,
  tell: updateUserProfileFieldError,
  fields: fieldsOf,
  check: (prop, state) => getProfileError(prop, state.user.userToBeEdited, getProfileRole(state)),
  ask: { privateStudioId: askAboutTeacherId },
});

/** The address of an account that came without one. */
const checkNewEmail: Thunk<Promise<boolean>> = async (dispatch, getState) => {
  if (!asksForEmail(getState())) return true;
  const checks = (['newEmail', 'retypeNewEmail'] as const).map(prop => dispatch(emailForm.check(prop)));
  return (await Promise.all(checks)).every(Boolean);
};

/** The profile of an account that has the role by now, or null. Where that can't be told, another try does no harm. */
const findCompleted = (role: RoleName) => () =>
  api
    .getUserProfile()
    .then(answer => (answer.data.basic !== 1 && holdsRole(answer.data.vmxRole, role) ? answer : null), orNull);

/** Saves the profile, and with it what a basic account becomes. */
export const validateAndSaveUserProfile = () =>
  profileForm.submit(async (dispatch, getState) => {
    const {
      userToBeEdited: edited,
      upgradeAccountRole: role,
      editEmailFields: { newEmail },
    } = getState().user;
    if (asksForConsent(getState(), new Date()) && !edited.permitted) {
      alert('', messages.pleaseCheckPermission);
      return null;
    }
    const send = () => api.saveUserProfile({ profile: { ...edited, newEmail }, role });
    const save = change(
      () => (role ? dispatch(findOutIfLost(send(), labels.profileUpdate, { lookUp: findCompleted(role) })) : send()),
      ({ data }) => dispatch(keepUserProfile(data, edited)),
    );
    await dispatch(wait(dispatch(save))).catch(endWith(labels.profileUpdate, messages.updateProfileFail));
    if (role) void dispatch(role === ROLE.TEACHER ? sendNewTeacherAutoMessage() : sendNewStudentAutoMessage());
    dispatch(setUserState({ prop: 'upgradeAccountRole', value: '' }));
    return result('success', labels.profileUpdate, messages.updateProfileSuccess);
  }, checkNewEmail);

/** Saves the mobile number alone. */
export const updateUserProfileIndividualItems = ({ mobile }: { mobile: string }) =>
  task(async (dispatch, getState) => {
    await dispatch(wait(api.updateUserProfileItem({ mobile }))).catch(endWith('', messages.updateMobileNumFail));
    dispatch(keepUserProfile({ ...getState().user.user, mobile }));
    return result('success', '', messages.updateMobileNumSuccess);
  });

/** Another user's public figures. */
export const getOtherUserLumarisProfile = ({ userId }: { userId: number }) =>
  request(null, async dispatch => {
    const value = await api.getUserLumarisProfile({ userId });
    dispatch(updateUserLumarisProfileState({ prop: userId, value }));
  });
