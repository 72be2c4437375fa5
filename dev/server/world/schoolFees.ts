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
