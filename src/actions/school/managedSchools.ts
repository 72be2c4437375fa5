import { getManagingSchoolList } from '@/api/organisation';
import { organisation } from '@/reducers/organisation';
import { loader } from '@/actions/request';
import type { Thunk } from '@/store';
import { open } from '@/utils/navigation';

const { updateOrganisationState } = organisation.actions;

const schools = loader();
export const getManagingSchools = () =>
  schools(getManagingSchoolList, ({ organisations, orgMemberships }, dispatch) => {
    dispatch(updateOrganisationState({ prop: 'managingSchools', value: organisations }));
    dispatch(updateOrganisationState({ prop: 'joinedOrgMemberships', value: orgMemberships }));
  });

/** Opens the school that the teacher runs; who runs several chooses among them. */
export const openManagedSchool = (): Thunk => (_, getState) => {
  const schools = getState().organisation.managingSchools;
  if (schools.length === 1) open('schoolAdminProfileScreen', { orgId: schools[0].id });
  else open('managingSchoolListScreen');
};
