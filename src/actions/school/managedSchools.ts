import { getManagingSchoolList } from '@/api/organisation';
import { organisation } from '@/reducers/organisation';
import { messages } from '@/i18n/messages';
import { load, loader, request } from '@/actions/request';
import type { Thunk } from '@/store';
import { open } from '@/utils/navigation';

const { updateOrganisationState } = organisation.actions;

const schools = loader();
const bringSchools = () =>
  schools.orFail(getManagingSchoolList, ({ organisations, orgMemberships }, dispatch) => {
    dispatch(updateOrganisationState({ prop: 'managingSchools', value: organisations }));
    dispatch(updateOrganisationState({ prop: 'joinedOrgMemberships', value: orgMemberships }));
  });
export const getManagingSchools = () => load(bringSchools());

/** Opens the school that the teacher runs; who runs several chooses among them. */
export const openManagedSchool = (): Thunk => (_, getState) => {
  const schools = getState().organisation.managingSchools;
  if (schools.length === 1) open('schoolAdminProfileScreen', { orgId: schools[0].id });
  else open('managingSchoolListScreen');
};

/** Whether the teacher runs or has joined a school must be known by then. Who runs one is led there. */
export const registerSchool = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  if (!(await dispatch(request(messages.somethingWrong, bringSchools())))) return;
  if (getState().organisation.managingSchools.length) dispatch(openManagedSchool());
  else open('createSchoolScreen');
};
