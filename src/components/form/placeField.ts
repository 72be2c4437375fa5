import type { UserLocation } from '@/api/user';
import type { useFields } from './useFields';

type Errors = { countryId?: string };
type PlaceForm = Pick<ReturnType<typeof useFields<UserLocation, Errors>>, 'values' | 'change' | 'choice'>;

/** For the `LocationField` of a form. A newly chosen place replaces all levels of the former one. */
export function placeField({ values, change, choice }: PlaceForm) {
  const country = choice('countryId');
  return {
    value: values,
    error: country.error,
    onChange: ({ countryId, provinceId = null, cityId = null }: UserLocation) => {
      change('provinceId', provinceId);
      change('cityId', cityId);
      country.onChange(countryId);
    },
  };
}
