import * as api from '@/api/organisation';
import type { SchoolProfile } from '@/api/organisation';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { findTeacher } from '@/reducers/findTeacher';
import { organisation } from '@/reducers/organisation';
import type { Thunk } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { back, wayBack } from '@/utils/navigation';
import { getSchoolAchievements } from '@/actions/people/achievements';
import { load, loader, request, unlessGone } from '@/actions/request';
import { alone, endWith } from '@/actions/results';
import { findOutIfLost } from '@/actions/tries';
import { getManagingSchools } from './managedSchools';

const { showSchool, keepSchoolProfile } = organisation.actions;
const { markSchoolMembership } = findTeacher.actions;

/** `admin` as the school's administrator sees it. */
type ShownSchool = { orgId: number; admin?: boolean };

export const keepSchool =
  (school: SchoolProfile): Thunk =>
  dispatch => {
    dispatch(keepSchoolProfile(school));
    const { id, organisation_memberships } = school;
    if (organisation_memberships) dispatch(markSchoolMembership({ id, organisation_memberships }));
  };

const profile = loader();
/** As `getSchoolProfile`, for what is told to whoever waits for it. */
export const bringSchoolProfile = (school: ShownSchool) =>
  profile.orFail(
    () => api.getSchoolProfileAndAnswers(school),
    ({ schoolProfile }, dispatch) => {
      dispatch(keepSchool(schoolProfile));
    },
  );
export const getSchoolProfile = (school: ShownSchool) => load(bringSchoolProfile(school));

/** The first page of the collection brings the profile along. */
export const getSchoolPage =
  ({ page, ...school }: ShownSchool & { page: number }): Thunk<Promise<boolean>> =>
  async dispatch => {
    dispatch(showSchool(school.orgId));
    const answers = await Promise.all([
      dispatch(getSchoolAchievements({ ...school, page })),
      page > 1 || dispatch(getSchoolProfile(school)),
    ]);
    return answers.every(Boolean);
  };

/** For news of a school: the one that was opened last, and those that a teacher runs. */
export const refreshSchools = (): Thunk => (dispatch, getState) => {
  const state = getState();
  const { shownSchoolId: orgId, managingSchools } = state.organisation;
  if (isVMXTeacher(state)) void dispatch(getManagingSchools());
  if (orgId) void dispatch(getSchoolProfile({ orgId, admin: managingSchools.some(({ id }) => id === orgId) }));
};

/** Changes only the description of the school that was opened last, and closes the scene. No screen asks for it alone yet. */
export const updateSchoolDescription = ({ description }: { description: string }) =>
  request(
    messages.somethingWrong,
    async (dispatch, getState) => {
      const leave = wayBack();
      const { schoolProfile } = getState().organisation;
      await api.updateSchoolProfileDescription({ orgId: schoolProfile.id!, description });
      dispatch(keepSchoolProfile({ ...(schoolProfile as SchoolProfile), description }));
      leave();
    },
    { isNeeded: true },
  );

export const deleteOrganisation = ({ organisationId }: { organisationId: number }) =>
  alone(async dispatch => {
    const title = labels.deleteApplication;
    const lookUp = async () => {
      const { organisations } = await api.getManagingSchoolList();
      return organisations.some(({ id }) => id === organisationId) ? null : true;
    };
    const deleted = api.adminDeleteOrganisation({ organisationId }).catch(unlessGone);
    await dispatch(findOutIfLost(deleted, title, { lookUp })).catch(
      endWith(title, messages.unableToDeleteOrganisation),
    );
    back();
    return null;
  });
