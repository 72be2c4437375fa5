/*
 * Finds teachers by criteria, sorts them and shapes them into cards. findTeachers starts from
 * those who may be found, keeps whoever passes all the tests and then sorts; matchOf shapes one
 * teacher for the user. Rates are compared in the searching user's currency, the same in which
 * hourlyRates offers its limits.
 */
import type { TeacherMatch } from '@/api/findTeacher';
import { formatName, getFullname } from '@/utils/people/names';
import { chosenFrom, groupOf, LANGUAGES_SPOKEN, subjects } from './options';
import { isTeaching, rateOf, subjectsOf } from './profiles';
import type { Person } from './people';
import type { Lang } from './texts';
import type { World } from './world';

/** Whether a name has the text in it, however first and last name stand. */
export function isNamed(text: string, firstName: string, lastName = '') {
  const wanted = text.trim().toLowerCase();
  // Tries both orders and the formatted name, so "brown m" finds Mia Brown through "Brown Mia".
  const names = [`${firstName} ${lastName}`, `${lastName} ${firstName}`, formatName(firstName, lastName)];
  // An empty text would be part of any name, so it is refused here and names nobody.
  return Boolean(wanted) && names.some(name => name.toLowerCase().includes(wanted));
}

/** Who can be found: approved, and not hidden by the own wish. Whoever is hidden still shows for those who know them. */
export const teachersToFind = (world: World, isKnown = (_: Person) => false) =>
  world.people.filter(
    person =>
      isTeaching(person) && person.record.profileStatusId === 1 && (!person.record.isPrivate || isKnown(person)),
  );

/** Upper limits of an hourly rate in the currency of who asks; the last is open-ended. */
export const hourlyRates = ({ wallet }: Person) =>
  wallet.currency === 'CNY' ? [100, 200, 300, 400, 500, '500+'] : [30, 50, 70, 90, 120, '120+'];

export type Criteria = {
  /** 0 male, 1 female, 2 any. */
  gender: number;
  /**
   * An empty list is not the same as "any": it matches nobody.
   */
  languages: 'any' | number[];
  subjects: 'any' | number[];
  regions: 'any' | number[];
  /**
   * A number is the upper limit, text such as "500+" a lower one, and "any" sets none.
   */
  hourlyRate: number | string;
  keyword: string;
  /**
   * A key of the orders in findTeachers; an unknown one sorts by relevance.
   */
  sortBy: string;
};

/**
 * Each value lets its test pass, even for teachers without a rate or any answers.
 */
export const anybody: Criteria = {
  gender: 2,
  languages: 'any',
  subjects: 'any',
  regions: 'any',
  hourlyRate: 'any',
  keyword: '',
  sortBy: 'relevance',
};

/**
 * One id in common is enough. Whoever chose nothing passes only with "any".
 */
const meets = (wanted: 'any' | number[], chosen: readonly number[] = []) =>
  wanted === 'any' || wanted.some(id => chosen.includes(id));

/** A region counts for the subject that is taught there. */
const teaches = ({ profile }: Person, wanted: Pick<Criteria, 'subjects' | 'regions'>) =>
  (wanted.subjects === 'any' && wanted.regions === 'any') ||
  profile.subjects.some(
    ({ subjectId, regionIds }) => meets(wanted.subjects, [subjectId]) && meets(wanted.regions, regionIds),
  );

function costs(rate: number, limit: number | string) {
  if (limit === 'any') return true;
  // With "500+" a rate of 500 passes and 499 doesn't. With 100, a rate of 100 passes but 0
  // doesn't, because 0 means that no price is known.
  return String(limit).endsWith('+') ? rate >= parseFloat(String(limit)) : rate > 0 && rate <= Number(limit);
}

/** Every word stands somewhere in the profile, in any language. */
function mentions({ record, profile }: Person, keyword: string) {
  const offers = profile.subjects.flatMap(({ subjectId, levelIds }) => [
    ...chosenFrom(subjects, [subjectId]),
    ...chosenFrom(groupOf(subjectId).levels, levelIds),
  ]);
  const { firstName, lastName, qualification, description, focus } = record;
  // Names of subjects and levels go in with all their languages, so a keyword needn't be in the
  // user's own. Missing fields join as empty text.
  const text = [
    getFullname(firstName, lastName),
    qualification,
    description,
    focus,
    ...offers.flatMap(({ name }) => name),
  ]
    .join(' ')
    .toLowerCase();
  // Words may stand in any order and match inside longer ones. An empty keyword splits into one
  // empty word, which any text includes.
  return keyword
    .toLowerCase()
    .split(/\s+/)
    .every(word => text.includes(word));
}

export function findTeachers(world: World, user: Person, wanted: Criteria) {
  const rate = (teacher: Person) => rateOf(world, teacher, user);
  const rating = ({ record }: Person) => Number(record.averageRating);
  // The sign decides the direction: other minus one puts the highest first. For the lowest fee, a
  // rate of 0 counts as Infinity and goes last; two of these give NaN, which "|| 0" turns into a
  // tie.
  const orders: Record<string, (one: Person, other: Person) => number> = {
    relevance: (one, other) => other.profile.opinions.length - one.profile.opinions.length,
    last_online: (one, other) => (other.lastSignInAt ?? '').localeCompare(one.lastSignInAt ?? ''),
    highest_rating: (one, other) => rating(other) - rating(one),
    highest_lesson_fee: (one, other) => rate(other) - rate(one),
    lowest_lesson_fee: (one, other) => (rate(one) || Infinity) - (rate(other) || Infinity) || 0,
  };
  // The filters return a new array, so sorting in place leaves the order of world.people alone. No
  // isKnown is passed, so private teachers stay out.
  return teachersToFind(world)
    .filter(
      teacher =>
        (wanted.gender === 2 || teacher.record.gender === ['male', 'female'][wanted.gender]) &&
        meets(wanted.languages, teacher.profile.answers[LANGUAGES_SPOKEN]) &&
        teaches(teacher, wanted) &&
        costs(rate(teacher), wanted.hourlyRate) &&
        mentions(teacher, wanted.keyword),
    )
    .sort(orders[wanted.sortBy] ?? orders.relevance);
}

/** A teacher as a card shows one to the user. */
export function matchOf(world: World, teacher: Person, user: Person, lang: Lang): TeacherMatch {
  const { id, teachId, firstName, lastName, avatarUrl = null, qualification = null, averageRating } = teacher.record;
  // The rating is a number here, and 0 without one, while foundTeacher sends it as text.
  return {
    id,
    teachProfileId: teachId!,
    firstName,
    lastName,
    avatarUrl,
    qualification,
    rating: Number(averageRating ?? 0),
    lastLoginAtUtc: teacher.lastSignInAt,
    subjects: subjectsOf(teacher, lang).flatMap(({ imgUrl }) => imgUrl ?? []),
    price: { profileDisplayAmountPerHour: rateOf(world, teacher, user) },
    favourited: user.profile.favouriteIds.includes(id),
  };
}
