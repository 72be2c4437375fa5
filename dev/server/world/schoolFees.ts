import type { Person } from './people';
import type { School } from './schools';
import { currencyOf } from './wallets';

/** Prices are in the currency of the school's country. */
export type FeeCategory = {
  id: number;
  label: string;
  price: number;
  profitPercentage: number;
  /** Holds for all teachers that no other category names. */
  isDefault: boolean;
  canTeacherChangePrice: boolean;
  /** User ids. */
  teacherIds: number[];
};

export const currencyOfSchool = ({ countryId }: School) => currencyOf(countryId);

/** What a school may ask for a lesson, and keep of it. */
export const feeLimitsOf = (school: School) => {
  const [min_fee, max_fee] = currencyOfSchool(school) === 'CNY' ? [100, 2000] : [20, 400];
  return { min_fee, max_fee, min_profit_percentage: 5, max_profit_percentage: 50, defaultProfitPercentage: 20 };
};

export const feeCategoryOf = ({ feeCategories }: School, { record }: Person) =>
  feeCategories.find(({ isDefault, teacherIds }) => !isDefault && teacherIds.includes(record.id)) ??
  feeCategories.find(({ isDefault }) => isDefault);

const isBetween = (value: number, least: number, most: number) => value >= least && value <= most;

/** The teacher's price is in whole cents, so the commission can lie a little beside its limits. */
export function isAllowed(school: School, { price, profitPercentage }: FeeCategory) {
  const { min_fee, max_fee, min_profit_percentage, max_profit_percentage } = feeLimitsOf(school);
  return (
    isBetween(price, min_fee, max_fee) &&
    isBetween(profitPercentage, min_profit_percentage - 0.1, max_profit_percentage + 0.1)
  );
}

/** Puts a category in its place or at the end. A teacher stays in one only, and one only is the default. */
export function putFeeCategory(school: School, category: FeeCategory) {
  const { id, isDefault, teacherIds } = category;
  const isNew = !school.feeCategories.some(other => other.id === id);
  school.feeCategories = [...school.feeCategories, ...(isNew ? [category] : [])].map(other =>
    other.id === id
      ? category
      : {
          ...other,
          isDefault: other.isDefault && !isDefault,
          teacherIds: other.teacherIds.filter(teacherId => !teacherIds.includes(teacherId)),
        },
  );
}
