import * as api from '@/api';
import { answer, refuse, type Request } from '../answer';
import { pageOf } from '../world/pages';
import {
  administratorOfSchool,
  schoolsJoinedBy,
  schoolsManagedBy,
  studentsOfSchool,
  teachersOfSchool,
} from '../world/schools';
import { achievementFor, publish, worksOfSchool } from '../world/works';

answer(api.unhashSchoolId, ({ world, args }) => ({
  oid: (world.schools.find(({ oidHashed }) => oidHashed === args.oidHashed) ?? refuse(404)).id,
}));
answer(api.getManagingSchoolList, ({ world, user }) => ({
  organisations: schoolsManagedBy(world, user).map(school => ({
    id: school.id,
    name: school.name,
    avatar_url: school.avatarUrl,
    active_teach_profiles_count: teachersOfSchool(world, school).length,
    active_learn_profiles_count: studentsOfSchool(world, school).length,
    pending_memberships_count: school.memberships.filter(({ status }) => status === 'waiting').length,
  })),
  orgMemberships: schoolsJoinedBy(world, user).map(({ id, name }) => ({ oid: id, organisation_name: name })),
}));

/** Only its administrator changes what a school shows. */
export const managedSchool = ({ world, user }: Pick<Request, 'world' | 'user'>, id: unknown) =>
  world.schools.find(school => school.id === Number(id) && administratorOfSchool(world, school) === user) ??
  refuse(403);

answer(api.getSchoolAchievementList, request => {
  const { data, last_page } = pageOf(worksOfSchool(request.world, Number(request.args.orgId)), request.args.page, 12);
  return { items: data.map(work => achievementFor(work, request)), maxPage: last_page };
});
answer(api.uploadSchoolPicture, request => {
  const { world, user, fields, files } = request;
  if (!files.file) return { success: false };
  const { id: schoolId } = managedSchool(request, fields.orgId);
  publish(world, user, { schoolId, kind: 'photo', file: world.keepFile(files.file, 'photos'), text: fields.remarks });
  return { success: true };
});
answer(api.deleteSchoolAchievement, request => {
  const { world, args } = request;
  const found = world.schools
    .flatMap(({ id }) => worksOfSchool(world, id))
    .find(({ work }) => work.id === Number(args.id) && (work.kind === 'video') === (args.type === 'video'));
  const { work, owner } = found ?? refuse(404);
  managedSchool(request, work.schoolId);
  owner.profile.works = owner.profile.works.filter(each => each !== work);
  return {};
});
