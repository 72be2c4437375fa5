import { useEffect, useState } from 'react';
import type { UserLocation } from '@/api/user';
import type { Province } from '@/constants/provinces';
import { labels } from '@/i18n/labels';
import { loadProvinces } from '@/utils/place/loadProvinces';
import { currentScene, open } from '@/utils/navigation';
import { getPlaceName } from '@/utils/place/placeNames';
import { LabelledField, type LabelledFieldProps } from './LabelledField';
import { PickerControl } from './PickerControl';
import { useCountries } from './useCountries';
import { listed } from '@/utils/punctuation';

type LocationFieldProps = LabelledFieldProps & {
  value?: UserLocation;
  /** Gets the whole place anew: the levels that it lacks are absent. */
  onChange: (location: UserLocation) => void;
  isCountryOnly?: boolean;
};

/** The field for where somebody is: a country, in Australia with the state, in China with province and city. */
export function LocationField({
  label = labels.countryOrRegion,
  value,
  onChange,
  isCountryOnly,
  ...frame
}: LocationFieldProps) {
  const choose = () =>
    open('countryScreen', {
      selectedLocation: value,
      isCountryOnly,
      popToKey: currentScene()!,
      onLocationSelect: onChange,
    });
  return (
    <LabelledField label={label} {...frame}>
      {/* Until the names are there, the country's code shows that one is chosen. */}
      <PickerControl
        label={label}
        text={useLocationName(value)}
        placeholder={value?.countryId || labels.selectCountry}
        hasError={Boolean(frame.error)}
        onPress={choose}
      />
    </LabelledField>
  );
}

function useLocationName({ countryId, ...place }: UserLocation = {}) {
  const country = useCountries().find(({ id }) => id === countryId)?.label;
  const [provinces, setProvinces] = useState<{ [countryId: string]: readonly Province[] }>({});
  const hasProvince = Boolean(place.provinceId);
  useEffect(() => {
    if (hasProvince)
      loadProvinces().then(
        tables => setProvinces(tables.provinces),
        () => console.warn('The names of provinces could not be loaded.'),
      );
  }, [hasProvince]);
  const province = getPlaceName(provinces[countryId ?? ''], place);
  return country && province ? listed(country, province) : country;
}
