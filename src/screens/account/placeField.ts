import type { profileForm } from '@/actions/account/user';
import type { UserLocation } from '@/api/user';
import type { useFields } from '@/components/form/useFields';

/** The fields of a profile: a user edits the own one, a teacher also those of students. */
export type ProfileFields = Pick<
  ReturnType<typeof useFields<ReturnType<typeof profileForm.values>, ReturnType<typeof profileForm.errors>>>,
  'values' | 'change' | 'field' | 'choice'
>;

/** The place of a profile. A newly chosen one replaces all its levels. */
export function placeField({ values, change, choice }: ProfileFields) {
  const country = choice('countryId');
  return {
    value: values as UserLocation,
    error: country.error,
    onChange: ({ countryId, provinceId = null, cityId = null }: UserLocation) => {
      change('provinceId', provinceId);
      change('cityId', cityId);
      country.onChange(countryId);
    },
  };
}
