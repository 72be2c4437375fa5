import { use } from 'react';
import { loadProvinces } from '@/utils/place/loadProvinces';
import { backTo, open, type SceneProps } from '@/utils/navigation';
import { RegionList } from './RegionList';

/** The provinces of China, whose cities follow, or the states of Australia. */
export function ProvinceScreen({
  route: {
    params: { countryId, ...request },
  },
}: SceneProps<'provinceScreen'>) {
  const { provinces } = use(loadProvinces());
  const hasCities = countryId === 'CN';
  const choose = (provinceId: string) => {
    if (hasCities) return open('cityScreen', { countryId, provinceId, ...request });
    backTo(request.popToKey);
    request.onLocationSelect({ countryId, provinceId });
  };
  return <RegionList regions={provinces[countryId]} leadsOn={hasCities} onSelect={choose} />;
}
