/*
 * Lists the teachers and students of a school and lets its administrator decide about memberships.
 * The plain lists use `schoolOf`, which only looks the school up; searching and deciding go
 * through `managedSchool`, which refuses everyone but the administrator. Decisions work on the
 * school's `memberships`, whose status sorts people into the waiting and blocked lists.
 */
import * as api from '@/api';
import { answer, refuse, type Request } from '../answer';
import { pageOf } from '../world/pages';
import type { Person } from '../world/people';
import { acquaintance, foundTeacher, isTeaching } from '../world/profiles';
import {
  addMembership,
  decline,
  letIn,
  removeMembership,
  studentsOfSchool,
  teachersOfSchool,
  type Membership,
} from '../world/schools';
import { isNamed } from '../world/search';
import { managedSchool } from './school';

/**
 * Makes no check of rights, so use it only for what others may see too.
 */
const schoolOf = ({ world }: Request, id: unknown) =>
  world.schools.find(school => school.id === Number(id)) ?? refuse(404);

/**
 * The id is `lumarisProfileId`, for teachers and students alike, whereas the fee answers name
 * teachers by `teachId`.
 */
const member = ({ record }: Person) => ({
  id: record.lumarisProfileId!,
  firstname: record.firstName,
  lastname: record.lastName,
  avatarURL: record.avatarUrl ?? null,
  user_level_id: record.userLevel?.level ?? 0,
});
answer(api.getOrganisationTeachers, request => {
  const { world, args, lang } = request;
  // Paged first, so that languages are looked up only for the teachers on this page.
  const teachers = pageOf(teachersOfSchool(world, schoolOf(request, args.organisationId)), args.page);
  const languagesOf = (teacher: Person) => foundTeacher(teacher, lang).languages.map(answer => ({ answer }));
  return {
    teachers: { ...teachers, data: teachers.data.map(each => ({ ...member(each), languages: languagesOf(each) })) },
  };
});
answer(api.getOrganisationStudents, request => {
  const { world, args } = request;
  const students = pageOf(studentsOfSchool(world, schoolOf(request, args.organisationId)), args.page);
  return { students: { ...students, data: students.data.map(member) } };
});
answer(api.searchStudentBySearchTerm, request => {
  const { world, user, args } = request;
  // The search runs over all students before paging, and `total` counts all matches: with 30
  // matches it is 30 on each page.
  const found = studentsOfSchool(world, managedSchool(request, args.orgId)).filter(({ record }) =>
    isNamed(args.searchTerm, record.firstName, record.lastName),
  );
  const students = pageOf(found, args.page);
  return {
    students: {
      ...students,
      total: found.length,
      data: students.data.map(student => acquaintance(world, student, user)),
    },
  };
});

/** Those about whom the administrator decides. */
const profilesWith = (request: Request, schoolId: unknown, wanted: Membership['status']) =>
  managedSchool(request, schoolId)
    .memberships.filter(({ status }) => status === wanted)
    .map(({ id, personId }) => {
      // Relies on every membership belonging to a person who is still in the world.
      const person = request.world.personById(personId)!;
      const { lumarisProfileId, avatarUrl, firstName, lastName, userLevel } = person.record;
      return {
        id,
        profile_type: isTeaching(person) ? ('teach' as const) : ('learn' as const),
        pid: lumarisProfileId!,
        avatarUrl: avatarUrl ?? null,
        firstName,
        lastName,
        level: userLevel?.level ?? 0,
      };
    });
answer(api.getPendingMembershipList, request => ({
  pendingProfiles: profilesWith(request, request.args.organisationId, 'waiting'),
}));
answer(api.getBlacklistedMembershipList, request => ({
  blacklistedProfiles: profilesWith(request, request.args.organisationId, 'blocked'),
}));

const membershipNamed = (request: Request<unknown, { oid: number; omid: number }>) => {
  const school = managedSchool(request, request.body.oid);
  // Searched only within the managed school, so an administrator cannot reach a membership of
  // another school by its id.
  return { school, membership: school.memberships.find(({ id }) => id === request.body.omid) ?? refuse(404) };
};
answer(api.approvePendingMembership, request => {
  const { school, membership } = membershipNamed(request);
  letIn(request.world, school, membership);
  return {};
});
/** Also lets those who were shut out ask again. */
answer(api.declineMembership, request => {
  const { school, membership } = membershipNamed(request);
  // Only an open request is declined. With any other status, such as 'blocked', the membership
  // itself is removed.
  if (membership.status === 'waiting') decline(request.world, school, membership);
  else removeMembership(school, membership);
  return {};
});
answer(api.blacklistMembership, request => {
  const { world, body } = request;
  // `lpid` counts only if `tpid` is null or missing. Both are compared with the same profile id.
  const isMeant = ({ record }: Person) => record.lumarisProfileId === (body.tpid ?? body.lpid);
  // The person is sought among all people, so somebody without a membership can be blocked too.
  // Rights are checked first: 403 comes before the 404 for an unknown person.
  addMembership(world, managedSchool(request, body.oid), world.people.find(isMeant) ?? refuse(404), 'blocked');
  return {};
});
