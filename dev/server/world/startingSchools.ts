/*
 * Founds a fixed list of schools and spreads the world's people over them. Two small builders
 * supply the common details, so that the list states little more than what differs.
 * `addStartingSchools` founds the schools in list order, gives the approved ones photos, and then
 * hands out memberships, blocks and requests to join. That second half finds schools by their
 * position in `world.schools`, which must therefore begin with this list in this order.
 */
import { isStaff } from './people';
import { isTeaching } from './profiles';
import { addMembership, addSchool, askToJoin, membershipOf, type SchoolDetails } from './schools';
import type { FeeCategory } from './schoolFees';
import { daysAgo } from './times';
import { publish } from './works';
import type { World } from './world';

/**
 * The administrator matters only for the founding: the loop below splits the id off before the
 * details reach `addSchool`.
 */
type StartingSchool = SchoolDetails & { administratorId: number };

const melbourne = { countryId: 'AU', provinceId: 'VIC' };
const shanghai = { countryId: 'CN', provinceId: '310000000000', cityId: 'ShiXiaQu' };

/**
 * `details` is spread last and so overrides every default, even with null: Harbour Academy passes
 * `provinceId: null` to drop the default 'VIC'.
 */
const school = (
  id: number,
  administratorId: number,
  name: string,
  description: string,
  details: Partial<SchoolDetails>,
): StartingSchool => ({
  id,
  administratorId,
  name,
  description,
  status: 'approved',
  address: '12 Riverside Quay, Southbank',
  yearFounded: '2009',
  profitPercentage: 20,
  avatarUrl: `/drawings/school-${encodeURIComponent(name)}`,
  ...melbourne,
  ...details,
});

/**
 * When `canTeacherChangePrice` is true, `schoolRateOf` returns nothing for the category, and its
 * price does not bind the teacher.
 */
const category = (
  id: number,
  label: string,
  price: number,
  { canTeacherChangePrice = false, isDefault = false, teacherIds = [] }: Partial<FeeCategory> = {},
): FeeCategory => ({ id, label, price, profitPercentage: 20, isDefault, canTeacherChangePrice, teacherIds });

// prettier-ignore
const schools = [
  school(1, 2, 'Southbank School of Music', 'A small school by the river in Melbourne. We teach strings, piano and voice, and our students play together every Friday evening.', {
    oidHashed: 'southbnk',
    feeCategories: [
      category(1, '', 80, { isDefault: true, canTeacherChangePrice: true }),
      category(2, 'Diploma teachers', 120, { teacherIds: [28, 35, 42, 49, 56, 63] }),
      category(3, 'Trial lessons', 40),
    ],
  }),
  school(2, 50, '浦江音乐学校', '位于上海黄浦江畔的音乐学校，提供钢琴、古筝、二胡等课程，并组织学生定期演出。', { oidHashed: 'pujiang0', address: '上海市黄浦区中山东二路 88 号', yearFounded: '1998', ...shanghai }),
  school(3, 30, 'Harbour Academy', 'Music, languages and school subjects for children and adults, in Hong Kong and online.', {
    oidHashed: 'harbour0', address: '5 Harbour Road, Wan Chai', countryId: 'HK', provinceId: null, lessonMinutes: 30, feeCategories: [category(4, '', 40, { isDefault: true })],
  }),
  school(4, 50, '浦江少儿合唱团', '每周六排练，欢迎六至十四岁的小朋友。', { oidHashed: 'choir000', address: '上海市黄浦区中山东二路 90 号', yearFounded: '2015', ...shanghai }),
  school(5, 33, 'Fitzroy Fiddle Club', 'Folk fiddle for beginners and old hands.', { oidHashed: 'fiddle00', status: 'awaiting', avatarUrl: null }),
  school(6, 34, 'Three Chords', 'Guitar in a week.', { oidHashed: 'chords00', status: 'rejected' }),
  school(7, 38, 'Moonlight Conservatory', 'Lessons at night.', { oidHashed: 'moonlit0', status: 'deactivated' }),
];

/** Southbank has more members than fit on a page, some who wait and some who are shut out. */
export function addStartingSchools(world: World) {
  const people = world.people.filter(person => !isStaff(person) && person.hasSignedIn);
  for (const { administratorId, ...details } of schools) {
    // The `!` relies on the administrators being in the world already, so people have to be made
    // before schools.
    const administrator = world.personById(administratorId)!;
    const founded = addSchool(world, administrator, details);
    // A school that is not approved loops over an empty list and gets no photos.
    for (const days of details.status === 'approved' ? [12, 40, 95] : [])
      publish(world, administrator, {
        schoolId: founded.id,
        kind: 'photo',
        text: founded.name,
        file: `/photos/photo-${founded.oidHashed}-${days}`,
        date: daysAgo(days),
      });
  }
  const [southbank, , , choir] = world.schools;
  for (const person of people) {
    const { id } = person.record;
    // Anyone who already belongs to a school is left alone, so this loop gives nobody a second
    // membership.
    if (world.schools.some(school => membershipOf(school, person))) continue;
    // The remainder picks one of the first three schools: teacher 28 goes to Southbank, 29 to the
    // second. The ids in Southbank's diploma category are all multiples of 7, which leads them to
    // Southbank as well.
    if (isTeaching(person) && id % 7 < 3) addMembership(world, world.schools[id % 7], person, 'member');
    else if (id === 1 || (id > 13 && id < 28)) addMembership(world, southbank, person, 'member');
  }
  for (const id of [5, 6]) addMembership(world, choir, world.personById(id)!, 'member');
  // Id 26 lies between 14 and 27, so the loop above may already have made this person a member of
  // Southbank.
  for (const id of [32, 26]) addMembership(world, southbank, world.personById(id)!, 'blocked');
  // The loop puts none of these three into Southbank. The id doubles as the age of the request:
  // person 31 asked 31 days ago.
  for (const id of [5, 8, 31]) askToJoin(world, southbank, world.personById(id)!, { date: daysAgo(id), isRead: true });
}
