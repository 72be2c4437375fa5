/*
 * Answers the calls about schools: showing, founding, changing, joining and leaving them, and
 * handling their pictures and videos. Two lookups guard the answers: `visibleSchool` gives 404 for
 * what the user may not see, `managedSchool` gives 403 to anyone but the administrator. Both hand
 * out the school object held in the world, so assigning to it changes the stored school. Lookups
 * and checks therefore run before the writes.
 */
import * as api from '@/api';
import { answer, refuse, type Request } from '../answer';
import { pageOf } from '../world/pages';
import { nameOf } from '../world/people';
import {
  addSchool,
  administratorOfSchool,
  askToJoin,
  canAskToJoin,
  decideOn,
  membershipOf,
  removeMembership,
  schoolProfile,
  schoolsJoinedBy,
  schoolsManagedBy,
  schoolsToFind,
  studentsOfSchool,
  teachersOfSchool,
  type School,
} from '../world/schools';
import { achievementFor, publish, worksOfSchool } from '../world/works';

/** Only its administrator changes what a school shows. */
export const managedSchool = ({ world, user }: Pick<Request, 'world' | 'user'>, id: unknown) =>
  world.schools.find(school => school.id === Number(id) && administratorOfSchool(world, school) === user) ??
  refuse(403);

/** A school that the user may see: one's own also before it is approved. */
const visibleSchool = ({ world, user }: Pick<Request, 'world' | 'user'>, isIt: (school: School) => boolean) =>
  [...schoolsToFind(world, user), ...schoolsManagedBy(world, user)].find(isIt) ?? refuse(404);

/** A student who scans a school's code asks to join by it. */
answer(api.unhashSchoolId, ({ world, user, args }) => {
  const school = visibleSchool({ world, user }, ({ oidHashed }) => oidHashed === args.oidHashed);
  // Somebody who cannot ask, or who sent no `join`, still gets the id of the school.
  if (args.join === 'true' && canAskToJoin(world, school, user)) askToJoin(world, school, user);
  return { oid: school.id };
});
answer(api.getSchoolProfileAndAnswers, request => {
  const { world, user, args, lang } = request;
  const school = visibleSchool(request, ({ id }) => id === Number(args.orgId));
  // Called only for its refusal: the administrator's view gives 403 to others, even if they may
  // see the school.
  if (args.admin === 'true') managedSchool(request, school.id);
  return { schoolProfile: schoolProfile(world, school, user, lang) };
});

/** Only what holds for every school. */
function checked({ fields }: { fields: { [Name in 'yearFounded' | 'description' | 'address']: string } }) {
  const { yearFounded, description, address } = fields;
  // Written as a negated `<=` because text that is no number becomes NaN, for which each
  // comparison is false. So 'abc' is refused, as is next year, while 1998 passes.
  if (!(Number(yearFounded) <= new Date().getFullYear()) || !description || !address) refuse(422);
  return { yearFounded, description, address };
}
/**
 * A country is required. Province and city may be left blank, and `||` turns the blank text of a
 * form into null.
 */
const placeOf = ({ countryId, provinceId, cityId }: { [Name in 'countryId' | 'provinceId' | 'cityId']: string }) => ({
  countryId: countryId || refuse(422),
  provinceId: provinceId || null,
  cityId: cityId || null,
});

/** The platform looks at new schools. Here the links of a mail decide. */
answer(api.createOrganisation, ({ world, user, fields, files, origin }) => {
  // Whoever already has a school in `schoolsJoinedBy` cannot found another.
  if (schoolsJoinedBy(world, user).length) refuse(422);
  const school = addSchool(world, user, {
    ...checked({ fields }),
    ...placeOf(fields),
    name: fields.name || refuse(422),
    profitPercentage: Number(fields.profit),
    discountPercentage: Number(fields.discount),
    avatarUrl: files.avatar ? world.keepFile(files.avatar) : null,
  });
  // The school is already stored at this point. Each outcome gets its own mail, whose link holds
  // its own `status` and calls `decideOn` only when opened.
  for (const [status, deed] of [
    ['approved', 'approve'],
    ['rejected', 'reject'],
  ] as const)
    world.mails.push({
      to: 'admin@example.com',
      subject: `New school: ${school.name}`,
      text: `${nameOf(user)} has registered ${school.name}. Open this link to ${deed} it.`,
      link: origin + world.linkTo(() => decideOn(world, school, status)),
    });
  return {};
});
answer(api.saveSchoolProfile, request => {
  const { world, user, args, fields, files, lang } = request;
  const school = managedSchool(request, args.id);
  // All arguments are worked out before `Object.assign` writes, so one bad field leaves the whole
  // school as it was.
  Object.assign(school, checked({ fields }), placeOf(fields), { name: fields.schoolName || refuse(422) });
  // Without a new picture the old one stays.
  if (files.avatar) school.avatarUrl = world.keepFile(files.avatar);
  return { schoolProfile: schoolProfile(world, school, user, lang) };
});
answer(api.updateSchoolProfileDescription, request => {
  managedSchool(request, request.args.orgId).description = request.args.description;
  return {};
});
answer(api.adminDeleteOrganisation, request => {
  const school = managedSchool(request, request.args.organisationId);
  // Only a rejected school can be deleted; a waiting or approved one gives 422.
  if (school.status !== 'rejected') refuse(422);
  request.world.schools = request.world.schools.filter(each => each !== school);
  return {};
});

answer(api.joinSchool, ({ world, user, args }) => {
  const school = schoolsToFind(world, user).find(({ id }) => id === Number(args.organisationId)) ?? refuse(404);
  // Asking twice is no error: whoever cannot ask but has a membership gets the normal answer. Only
  // someone with neither gets 422.
  if (canAskToJoin(world, school, user)) askToJoin(world, school, user);
  else if (!membershipOf(school, user)) refuse(422);
  return {};
});
/** One takes back the own request, or leaves. Who runs a school stays. */
answer(api.deleteMembership, ({ world, user, body: { oid, omid } }) => {
  const school = world.schools.find(({ id }) => id === oid) ?? refuse(404);
  const membership = membershipOf(school, user);
  // The id sent must be that of the user's own membership in this school; having none gives 404 as
  // well. A blocked membership counts as not found, so that people cannot lift their own block by
  // leaving.
  if (membership?.id !== omid || membership.status === 'blocked') return refuse(404);
  if (membership.isAdministrator) refuse(422);
  removeMembership(school, membership);
  return {};
});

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

answer(api.getSchoolAchievementList, request => {
  const { data, last_page } = pageOf(worksOfSchool(request.world, Number(request.args.orgId)), request.args.page, 12);
  return { items: data.map(work => achievementFor(work, request)), maxPage: last_page };
});
answer(api.uploadSchoolPicture, request => {
  const { world, user, fields, files } = request;
  if (!files.file) return { success: false };
  // Comes before `keepFile`, so nothing is kept for someone who does not manage the school.
  const { id: schoolId } = managedSchool(request, fields.orgId);
  publish(world, user, { schoolId, kind: 'photo', file: world.keepFile(files.file, 'photos'), text: fields.remarks });
  return { success: true };
});
answer(api.deleteSchoolAchievement, request => {
  const { world, args } = request;
  // The request names no school, so the works of all schools are searched. The two comparisons
  // must agree: a video is found only with type 'video', and a work of another kind with any other
  // type.
  const found = world.schools
    .flatMap(({ id }) => worksOfSchool(world, id))
    .find(({ work }) => work.id === Number(args.id) && (work.kind === 'video') === (args.type === 'video'));
  const { work, owner } = found ?? refuse(404);
  // The school is known only from the work found, so the right to delete is checked here, just
  // before the removal.
  managedSchool(request, work.schoolId);
  // Works are stored in the profile of their owner, who need not be the administrator asking.
  owner.profile.works = owner.profile.works.filter(each => each !== work);
  return {};
});
