import * as api from '@/api/organisation';
import { messages } from '@/i18n/messages';
import { alert } from '@/utils/platform/alert';
import { request, unlessGone } from '@/actions/request';
import { getSchoolProfile } from './profile';

type MemberPage = { organisationId: number; page: number };
export const getSchoolProfileTeacherListByPage = async (args: MemberPage) =>
  (await api.getOrganisationTeachers(args)).teachers;
export const getSchoolProfileStudentListByPage = async (args: MemberPage) =>
  (await api.getOrganisationStudents(args)).students;

/** The students of a school with this in their names. */
export async function searchStudentByTerm(search: { orgId: number; searchTerm: string; page?: number }) {
  const { students } = await api.searchStudentBySearchTerm(search);
  return { ...students, data: students.data.map(student => ({ ...student, id: student.learn_profile_id })) };
}

type School = { organisationId: number };
export const getPendingMembers = async (school: School) => (await api.getPendingMembershipList(school)).pendingProfiles;
export const getBlacklistedMembers = async (school: School) =>
  (await api.getBlacklistedMembershipList(school)).blacklistedProfiles;

/** What an administrator decides about somebody. It gives true once it is done. */
const decision =
  <Args>(send: (args: Args) => Promise<unknown>) =>
  (args: Args) =>
    request(messages.somethingWrong, async () => {
      await send(args);
    });
export const declinePendingMember = decision((membership: Parameters<typeof api.declineMembership>[0]) =>
  api.declineMembership(membership).catch(unlessGone),
);
export const blacklistPendingMember = decision(api.blacklistMembership);
/** Whoever was shut out can find the school and ask to join it again. */
export const unblacklistProfile = declinePendingMember;
/** The school's profile tells how many members there are. */
export const approvePendingMember = (membership: School & { organisationMembershipId: number }) =>
  request(messages.somethingWrong, async dispatch => {
    await api.approvePendingMembership(membership).catch(failure => {
      unlessGone(failure);
      alert('', messages.joinRequestIsGone);
    });
    void dispatch(getSchoolProfile({ orgId: membership.organisationId, admin: true }));
  });
