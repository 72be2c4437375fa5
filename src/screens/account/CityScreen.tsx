import { use } from 'react';
import { loadProvinces } from '@/utils/place/loadProvinces';
import { backTo, type SceneProps } from '@/utils/navigation';
import { RegionList } from './RegionList';

export function CityScreen({
  route: {
    params: { countryId, provinceId, popToKey, onLocationSelect },
  },
}: SceneProps<'cityScreen'>) {
  const { provinces } = use(loadProvinces());
  const cities = provinces[countryId]?.find(({ id }) => id === provinceId)?.cities;
  const choose = (cityId: string) => {
    backTo(popToKey);
    onLocationSelect({ countryId, provinceId, cityId });
  };
  return <RegionList regions={cities} onSelect={choose} />;
}
