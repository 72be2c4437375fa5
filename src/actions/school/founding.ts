import * as api from '@/api/organisation';
import type { SchoolProfile } from '@/api/organisation';
import { form } from '@/actions/form';
import { wait } from '@/actions/request';
import { endWith, result } from '@/actions/results';
import { neverTwice, type Deed } from '@/actions/tries';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { organisation } from '@/reducers/organisation';
import type { State } from '@/store';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import { getManagingSchools } from './managedSchools';
import { getSchoolProfile } from './profile';

const {
  updateOrganisationState,
  updateNewOrganisationState,
  updateNewOrganisationError,
  resetNewOrganisationState,
  keepSchoolProfile,
} = organisation.actions;

const valuesOf = ({ organisation }: State) => organisation.newOrganisation;
const fields = ['avatarPath', 'schoolName', 'description', 'address', 'countryId', 'yearFounded'] as const;

function faultOf(prop: (typeof fields)[number], state: State) {
  const school = valuesOf(state);
  if (prop === 'avatarPath') return school.avatarPath || school.avatarUrl ? '' : messages.uploadProfilePhoto;
  const value = school[prop];
  if (isEmptyOrWhiteSpace(value)) return messages.fieldCannotEmpty;
  const isYear = /^\d+$/.test(String(value)) && Number(value) <= new Date().getFullYear();
  return prop === 'yearFounded' && !isYear ? messages.pleaseEnterValidYear : '';
}

/** What a school says of itself: to be registered, or later when it is edited. */
export const schoolForm = form({
  values: valuesOf,
  errors: ({ organisation }: State) => organisation.newOrganisation.error,
  change: updateNewOrganisationState,
  tell: updateNewOrganisationError,
  reset: resetNewOrganisationState,
  fields: () => fields,
  check: faultOf,
});

export const applyNewOrganisation = () =>
  schoolForm.submit(async (dispatch, getState) => {
    const title = labels.organisationApplication;
    const { newOrganisation } = getState().organisation;
    const which = newOrganisation.schoolName;
    const school: Deed = {
      title,
      kind: 'school',
      which,
      list: async () => (await api.getManagingSchoolList()).organisations.filter(({ name }) => name === which),
      isUnique: true,
    };
    await dispatch(neverTwice(school, () => dispatch(wait(api.createOrganisation(newOrganisation))))).catch(
      endWith(title, messages.applySchoolFail),
    );
    void dispatch(getManagingSchools());
    return result('success', title, messages.applySchoolSuccess);
  });

export const keepSchoolForm = (value: ReturnType<typeof valuesOf>) =>
  updateOrganisationState({ prop: 'newOrganisation', value });

/** Fills the form with what the school says now. */
export const editSchool = (school: SchoolProfile) => keepSchoolForm({ ...school, avatarPath: '', error: {} });

export const saveSchoolOrgProfile = () =>
  schoolForm.submit(async (dispatch, getState) => {
    const title = labels.editSchool;
    const { id, ...school } = getState().organisation.newOrganisation;
    const saving = api.saveSchoolProfile({ id: id!, ...school });
    // It may have been saved, and only the answer is lost.
    saving.catch(() => dispatch(getSchoolProfile({ orgId: id!, admin: true })));
    const { schoolProfile } = await dispatch(wait(saving)).catch(endWith(title, messages.saveSchoolProfileFailed));
    dispatch(keepSchoolProfile({ ...schoolProfile, id: id! }));
    void dispatch(getManagingSchools());
    return result('success', title, messages.saveSchoolProfileSuccessful);
  });
