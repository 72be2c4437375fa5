import { getManagingSchoolList } from '@/api/organisation';
import { organisation } from '@/reducers/organisation';
import { loader } from '@/actions/request';

const { updateOrganisationState } = organisation.actions;

const schools = loader();
export const getManagingSchools = () =>
  schools(getManagingSchoolList, ({ organisations, orgMemberships }, dispatch) => {
    dispatch(updateOrganisationState({ prop: 'managingSchools', value: organisations }));
    dispatch(updateOrganisationState({ prop: 'joinedOrgMemberships', value: orgMemberships }));
  });
