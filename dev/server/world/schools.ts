/*
 * Keeps the schools, the people in them and the way in and out. A school holds its own
 * memberships, and a person's schools are found by going through world.schools, so there is no
 * second list to keep in step. Somebody asks to join and waits, and is then let in or declined;
 * the platform decides on the school itself in a separate step. Each of these steps changes the
 * school or membership first and then sends a notice. Much of the code counts on each school
 * having an administrator.
 */
import type { FoundSchool } from '@/api/findTeacher';
import type { SchoolProfile } from '@/api/organisation';
import type { UserLocation } from '@/api/user';
import { notify, type When } from './notices';
import { chosenFrom, languages, LANGUAGES_SPOKEN, subjects, type Option } from './options';
import { nameOf, type Person } from './people';
import { isTeaching, subjectsOf } from './profiles';
import type { FeeCategory } from './schoolFees';
import { inLang, type Lang, type Texts } from './texts';
import type { World } from './world';

/** In the order of the numbers that the server gives them, from 1. */
export const schoolStatuses = ['approved', 'deactivated', 'awaiting', 'rejected'] as const;
/**
 * The API gets the place plus 1: member is 1, waiting 2, blocked 3. Another order here would
 * change what clients read.
 */
export const membershipStatuses = ['member', 'waiting', 'blocked'] as const;
type MembershipStatus = (typeof membershipStatuses)[number];

/**
 * A person has at most one per school, as addMembership replaces an earlier one. letIn changes the
 * object itself, and removeMembership finds it by identity.
 */
export type Membership = { id: number; personId: number; status: MembershipStatus; isAdministrator: boolean };

export type School = UserLocation & {
  id: number;
  oidHashed: string;
  status: (typeof schoolStatuses)[number];
  name: string;
  description: string;
  address: string;
  yearFounded: string;
  avatarUrl: string | null;
  /** The commission where no fee category says otherwise. */
  profitPercentage: number;
  discountPercentage: number;
  /**
   * One of them has to be an administrator's, or administratorOfSchool throws.
   */
  memberships: Membership[];
  feeCategories: FeeCategory[];
  /** The minutes that its prices pay for. */
  lessonMinutes: number;
};

/**
 * Five fields and the location must be given. Any other field of a school may be given too, and
 * then takes the place of the default in addSchool.
 */
export type SchoolDetails = Pick<School, 'name' | 'description' | 'address' | 'yearFounded' | 'avatarUrl'> &
  UserLocation &
  Partial<School>;

export function addSchool(world: World, founder: Person, details: SchoolDetails): School {
  const id = details.id ?? world.newId();
  // The details are spread last, so they win: a school given as "approved" doesn't start as
  // "awaiting". The id is padded to seven digits, so 42 gives "s0000042".
  const school: School = {
    id,
    oidHashed: `s${String(id).padStart(7, '0')}`,
    status: 'awaiting',
    profitPercentage: 10,
    discountPercentage: 5,
    memberships: [],
    feeCategories: [],
    lessonMinutes: 60,
    ...details,
  };
  // Comes before the school is put into the world, because schoolsManagedBy looks up the
  // administrator of each school there.
  addMembership(world, school, founder, 'member', true);
  world.schools.push(school);
  // The founder is a member already, so a founder who teaches gives up requests to other schools.
  endRequests(world, founder);
  return school;
}

/**
 * Replaces whatever membership the person had, with a new id and at the end of the list. Adding an
 * administrator again without the last argument takes the role away.
 */
export function addMembership(
  world: World,
  school: School,
  { record }: Person,
  status: MembershipStatus,
  isAdministrator = false,
) {
  const membership: Membership = { id: world.newId(), personId: record.id, status, isAdministrator };
  school.memberships = [...school.memberships.filter(({ personId }) => personId !== record.id), membership];
  return membership;
}

export const membershipOf = ({ memberships }: School, { record }: Person) =>
  memberships.find(({ personId }) => personId === record.id);

/**
 * Compares objects, so it needs the very membership from the school's list; a copy with the same
 * id removes nothing.
 */
export const removeMembership = (school: School, membership: Membership) => {
  school.memberships = school.memberships.filter(each => each !== membership);
};

/**
 * Waiting and blocked people don't count. The status of the school plays no part here.
 */
const isMember = (school: School, person: Person) => membershipOf(school, person)?.status === 'member';

const peopleOf = (world: World, { memberships }: School, wanted: MembershipStatus) =>
  memberships.flatMap(({ personId, status }) => (status === wanted ? world.personById(personId)! : []));
export const teachersOfSchool = (world: World, school: School) => peopleOf(world, school, 'member').filter(isTeaching);
export const studentsOfSchool = (world: World, school: School) =>
  peopleOf(world, school, 'member').filter(person => !isTeaching(person));

/**
 * Takes the first administrator in the list and throws if there is none.
 */
export const administratorOfSchool = (world: World, { memberships }: School) =>
  world.personById(memberships.find(({ isAdministrator }) => isAdministrator)!.personId)!;

/**
 * Compares objects, so the person must be the one that the world holds, not a copy.
 */
export const schoolsManagedBy = (world: World, person: Person) =>
  world.schools.filter(school => administratorOfSchool(world, school) === person);
/**
 * Includes schools that are awaiting approval or deactivated; schoolOf narrows this to an approved
 * one.
 */
export const schoolsJoinedBy = (world: World, person: Person) =>
  world.schools.filter(school => isMember(school, person));

export const schoolsAskedBy = (world: World, person: Person) =>
  world.schools.filter(school => membershipOf(school, person)?.status === 'waiting');

/** The school that stands on the person's profile and sets a teacher's prices. */
export const schoolOf = (world: World, person: Person) =>
  schoolsJoinedBy(world, person).find(({ status }) => status === 'approved') ?? null;

/** Whom a school has shut out can't find it. */
export const schoolsToFind = (world: World, viewer: Person) =>
  world.schools.filter(school => school.status === 'approved' && membershipOf(school, viewer)?.status !== 'blocked');

/** A teacher belongs to one school at a time. */
export const canAskToJoin = (world: World, school: School, person: Person) =>
  schoolsToFind(world, person).includes(school) &&
  !membershipOf(school, person) &&
  !(isTeaching(person) && schoolsJoinedBy(world, person).length);

/**
 * Check canAskToJoin first: adding the membership would overwrite an existing one, even that of a
 * member or a blocked person.
 */
export function askToJoin(world: World, school: School, person: Person, when?: When) {
  addMembership(world, school, person, 'waiting');
  const [name, to] = [nameOf(person), school.name];
  notify(
    world,
    administratorOfSchool(world, school),
    'schoolApplicants',
    [`${name} would like to join ${to}.`, `${name}申请加入${to}。`, `${name}申請加入${to}。`],
    { ...when, from: person, organisation_id: school.id },
  );
}

/** Once a teacher belongs to a school, what the teacher has asked others is over. */
function endRequests(world: World, person: Person) {
  // Learners keep their requests, since they may belong to several schools. The loop goes over a
  // filtered copy, so removing memberships doesn't disturb it.
  if (isTeaching(person))
    for (const school of schoolsAskedBy(world, person)) removeMembership(school, membershipOf(school, person)!);
}

export function letIn(world: World, school: School, membership: Membership) {
  const person = world.personById(membership.personId)!;
  // Has to happen before endRequests, which removes the waiting memberships of a teacher and would
  // otherwise take this one too.
  membership.status = 'member';
  endRequests(world, person);
  const { name } = school;
  tell(world, school, person, [
    `${name} has accepted you.`,
    `${name}已接受您的加入申请。`,
    `${name}已接受您的加入申請。`,
  ]);
}

export function decline(world: World, school: School, membership: Membership) {
  const { name } = school;
  // Nothing of the request remains, so the person may ask the same school again; a blocked
  // membership would prevent that.
  removeMembership(school, membership);
  tell(world, school, world.personById(membership.personId)!, [
    `${name} has declined your request to join.`,
    `${name}未接受您的加入申请。`,
    `${name}未接受您的加入申請。`,
  ]);
}

const tell = (world: World, school: School, person: Person, texts: Texts) =>
  notify(world, person, 'school', texts, { organisation_id: school.id });

/** The platform looks at each new school, and may close one later. */
export function decideOn(world: World, school: School, status: 'approved' | 'deactivated' | 'rejected') {
  // Only an approved school can be found or stand on a profile, so the other two decisions hide it
  // while its memberships stay.
  school.status = status;
  const { name } = school;
  const texts = {
    approved: [`${name} has been approved.`, `${name}已通过审核。`, `${name}已通過審核。`],
    deactivated: [`${name} has been deactivated.`, `${name}已被停用。`, `${name}已被停用。`],
    rejected: [`${name} has been rejected.`, `${name}未通过审核。`, `${name}未通過審核。`],
  } as const;
  // Only the administrator hears of it. The spread makes a plain array of the tuple, which "as
  // const" has made readonly.
  notify(world, administratorOfSchool(world, school), 'managedSchool', [...texts[status]], {
    organisation_id: school.id,
  });
}

/** What the teachers of a school teach, in pictures. */
const picturesOf = (teachers: Person[]) => [
  ...new Set(teachers.flatMap(teacher => subjectsOf(teacher, 'en').map(({ imgUrl = null }) => imgUrl))),
];

/** Somebody's membership in a school, as a list of one or none. */
export function membershipsFor(school: School, person: Person) {
  const membership = membershipOf(school, person);
  // An empty list tells that there is no tie at all; a blocked person still gets an entry, with
  // status 3.
  if (!membership) return [];
  const { id, status, isAdministrator } = membership;
  return [
    {
      id,
      membership_status_id: membershipStatuses.indexOf(status) + 1,
      org_membership_type_id: isAdministrator ? 2 : 1,
    },
  ];
}

/** A school as a search shows it. */
export function foundSchool(world: World, school: School, user: Person) {
  const teachers = teachersOfSchool(world, school);
  // Shows up to six different pictures. All subjects without a picture share a single null among
  // them.
  return {
    id: school.id,
    organisation_status_id: schoolStatuses.indexOf(school.status) + 1,
    name: school.name,
    avatar_url: school.avatarUrl,
    active_teach_profiles_count: teachers.length,
    subjects: picturesOf(teachers).slice(0, 6),
    organisation_memberships: membershipsFor(school, user),
  } satisfies FoundSchool;
}

const ratingOf = (teachers: Person[]) => {
  // Drops teachers without a rating, as NaN and 0 are both falsy: 4.0, 5.0 and an unrated teacher
  // average 4.5, not 3.
  const ratings = teachers.map(({ record }) => Number(record.averageRating)).filter(Boolean);
  // Avoids dividing by zero when nobody is rated.
  return ratings.length ? ratings.reduce((sum, rating) => sum + rating, 0) / ratings.length : 0;
};

/** What a school tells of itself, and of its teachers. */
export function schoolProfile(world: World, school: School, viewer: Person, lang: Lang): SchoolProfile {
  const teachers = teachersOfSchool(world, school);
  const subjectIds = teachers.flatMap(({ profile }) => profile.subjects.map(({ subjectId }) => subjectId));
  const languageIds = teachers.flatMap(({ profile }) => profile.answers[LANGUAGES_SPOKEN] ?? []);
  // Drops duplicates first, so a subject taught by three teachers is listed once.
  const taught = (title: Texts, options: Option[], ids: number[]) => ({
    teach_question: inLang(lang, title),
    answer: chosenFrom(options, [...new Set(ids)]).map(({ name, picture = null }) => ({
      name: inLang(lang, name),
      avatarUrl: picture,
    })),
  });
  const { id, oidHashed, avatarUrl, description, address, yearFounded, discountPercentage } = school;
  const { countryId, provinceId, cityId, feeCategories } = school;
  // Where there is no default fee category, the school's own percentage stands in. The rating is
  // cut to one decimal, so 4.25 becomes 4.3. A question to which no teacher gives an answer is
  // left out, and the other memberships are the viewer's, not the school's.
  return {
    id,
    oidHashed,
    avatarUrl,
    schoolName: school.name,
    description,
    address,
    yearFounded,
    // What a teacher who joins gives up.
    profitPercentage: Number((feeCategories.find(({ isDefault }) => isDefault) ?? school).profitPercentage.toFixed(2)),
    discountPercentage,
    countryId,
    provinceId,
    cityId,
    profileStatusId: schoolStatuses.indexOf(school.status) + 1,
    rating: Math.round(ratingOf(teachers) * 10) / 10,
    active_teach_profiles_count: teachers.length,
    active_learn_profiles_count: studentsOfSchool(world, school).length,
    orgFeeCategoryCount: feeCategories.length,
    profileAnswers: [
      taught(['What we teach', '教授科目', '教授科目'], subjects, subjectIds),
      taught(['Languages we speak', '授课语言', '授課語言'], languages, languageIds),
    ].filter(({ answer }) => answer.length),
    organisation_memberships: membershipsFor(school, viewer),
    otherGroupMembership: schoolsJoinedBy(world, viewer)
      .filter(other => other !== school)
      .map(other => ({ oid: other.id, organisation_name: other.name })),
  };
}
