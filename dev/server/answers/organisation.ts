/*
 * Lists and pages the works that schools show, and lets a school's administrator add or remove
 * them. Reads don't ask who runs the school. Upload and deletion both pass through managedSchool,
 * which ties the school to the asking user and refuses with 403 before anything changes.
 */
import * as api from '@/api';
import { answer, refuse, type Request } from '../answer';
import { pageOf } from '../world/pages';
import { achievementFor, publish, worksOfSchool } from '../world/works';

answer(api.unhashSchoolId, ({ world, args }) => ({
  oid: (world.schools.find(({ oidHashed }) => oidHashed === args.oidHashed) ?? refuse(404)).id,
}));
answer(api.getManagingSchoolList, () => ({ organisations: [], orgMemberships: [] }));

/** Only its administrator changes what a school shows. */
export const managedSchool = ({ world, user }: Pick<Request, 'world' | 'user'>, id: unknown) =>
  world.schools.find(school => school.id === Number(id) && school.administratorId === user.record.id) ?? refuse(403);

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
  // The search spans all schools, so the right to delete is checked afterwards, against the school
  // that the found work belongs to. Ids are matched together with kind: a type other than 'video'
  // matches works of any other kind.
  const found = world.schools
    .flatMap(({ id }) => worksOfSchool(world, id))
    .find(({ work }) => work.id === Number(args.id) && (work.kind === 'video') === (args.type === 'video'));
  const { work, owner } = found ?? refuse(404);
  managedSchool(request, work.schoolId);
  owner.profile.works = owner.profile.works.filter(each => each !== work);
  return {};
});
