/*
 * Works out the prices and lengths a teacher may choose for a lesson or a meet. `schoolRateOf`
 * decides whether the school fixes the price, and `termsFor` builds both sets of terms around that
 * answer. Without a fixed rate the teacher's own hourly price and all lengths apply; with one,
 * free lessons are ruled out and the lengths follow the school's unit.
 */
import type { LessonOptions } from '@/api/lesson';
import type { MeetSettings } from '@/api/meet';
import type { Person } from './people';
import { currencyOfSchool, feeCategoryOf } from './schoolFees';
import { schoolOf } from './schools';
import { inLang, type Lang } from './texts';
import { inCurrencyOf, toAmount } from './wallets';
import type { World } from './world';

/** Not every student has agreed to free lessons. */
export const canBookFree = ({ record: { id } }: Person) => id % 3 !== 0;

/** A student as a teacher chooses one. */
export const contactOf = (person: Person) => {
  // The default turns a missing picture into null, so the field is always present.
  const { id, firstName, lastName, avatarUrl = null } = person.record;
  return {
    id,
    FirstName: firstName,
    LastName: lastName,
    avatarUrl,
    canBookFreeLesson: canBookFree(person),
    fixedTeacherPrice: null,
  };
};

/** What a teacher's school fixes for so many minutes, in the teacher's currency. */
export function schoolRateOf(world: World, teacher: Person) {
  const school = schoolOf(world, teacher);
  const category = school && feeCategoryOf(school, teacher);
  // No school, no category, or a price the teacher may change: each means that nothing is fixed,
  // and callers take undefined that way.
  if (!category || category.canTeacherChangePrice) return;
  const { price, profitPercentage } = category;
  // The shares are percentages, so the products are hundredths of the price: 120 with a profit of
  // 20 percent gives 12000 paid and 9600 received, before conversion into the teacher's currency.
  const [paid, received] = [100, 100 - profitPercentage].map(share =>
    toAmount(inCurrencyOf(world, teacher, price * share, currencyOfSchool(school))),
  );
  return { name: school.name, minutes: school.lessonMinutes, paid, received };
}

const lengths = [15, 30, 45, 60, 75, 90, 105, 120];

/** What a teacher may set for a lesson or a meet, also for one student. Some schools fix the price. */
export function termsFor(
  world: World,
  teacher: Person,
  lang: Lang,
  forId?: number,
): { meetSettings: MeetSettings; lessonOptions: LessonOptions } {
  const { currency } = teacher.wallet;
  const rate = schoolRateOf(world, teacher);
  const [min_fee, max_fee, usualPrice] = currency === 'CNY' ? [50, 5000, 300] : [10, 1000, 60];
  // Both are for an hour.
  const default_price = teacher.record.referenceRate || usualPrice;
  // With a school unit of 30 minutes, 30, 60, 90 and 120 remain.
  const durations = lengths
    .filter(minutes => !rate || minutes % rate.minutes === 0)
    .map(key => ({ key, label: `${key} ${inLang(lang, ['minutes', '分钟', '分鐘'])}` }));
  // Needs at least one length left over, so a school's minutes have to divide one of `lengths`.
  const [shortest, longest] = [durations[0].key, durations.at(-1)!.key];
  // Without an id, or with one that nobody has, `forUser` below stays undefined.
  const student = forId ? world.personById(forId) : undefined;
  const shared = { min_fee, max_fee, can_set_zero_fee: !rate, durations };
  // The two differ in where a fixed rate goes: a meet keeps the hourly price as its default and
  // carries the rate in `fixed_rate`, while a lesson uses the rate itself as default price.
  return {
    meetSettings: {
      ...shared,
      fixed_rate: rate
        ? {
            currency_code: currency,
            price_per_duration: rate.paid,
            per_minutes: rate.minutes,
            restricted_by_org: true,
            org_name: rate.name,
            teacher_paid_per_duration: rate.received,
          }
        : null,
      default_price,
      default_duration: 60,
      min_participant: 1,
      max_participant: 20,
      meet_participant_options: Array.from({ length: 20 }, (_, place) => place + 1),
      minDurationOption: shortest,
      maxDurationOption: longest,
      forUser: student && contactOf(student),
    },
    lessonOptions: {
      ...shared,
      price_fixed: Boolean(rate),
      duration_fixed: Boolean(rate),
      fixed_base_rate_duration: rate ? rate.minutes : null,
      default_price: rate ? rate.paid : default_price,
      fixedDisplayPrice: rate ? rate.received : null,
      default_currency_code: rate ? currency : null,
      isRestrictedByOrgSettings: Boolean(rate),
      orgName: rate?.name ?? '',
      default_duration: 60,
      min_duration: shortest,
      maxDurationOption: longest,
      minDurationOption: shortest,
      forUser: student && {
        id: student.record.id,
        firstName: student.record.firstName,
        lastName: student.record.lastName,
        avatarUrl: student.record.avatarUrl ?? null,
      },
    },
  };
}
