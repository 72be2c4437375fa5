import type { Province, Region } from '@/constants/provinces';
import { getAppLocaleCodeForApi } from './region';

type Lang = ReturnType<typeof getAppLocaleCodeForApi>;

export const getRegionName = ({ id, en = id, cn, cn_tw }: Region, lang: Lang = getAppLocaleCodeForApi()) =>
  ({ en, zh_CN: cn, zh_TW: cn_tw })[lang];

/** Stands for all districts of a municipality, which then goes by its own name. */
const WHOLE_CITY = 'ShiXiaQu';

type Place = { provinceId?: string | null; cityId?: string | null };

/** The one name that tells where in a country somebody is: the city's, or else the province's. */
export function getPlaceName(provinces: readonly Province[] | undefined, { provinceId, cityId }: Place, lang?: Lang) {
  const province = provinces?.find(({ id }) => id === provinceId);
  const city = province?.cities.find(({ id }) => id === cityId && id !== WHOLE_CITY);
  const region = city ?? province;
  return region && getRegionName(region, lang);
}
