import type { UserLocation } from '@/api/user';
import { provinces } from '@/constants/provinces';
import { getRegionName } from '@/utils/place/placeNames';
import type { Lang } from './texts';

const codes =
  `AF AL DZ AD AO AG AR AM AU AT AZ BS BH BD BB BY BE BZ BJ BT BO BA BW BR BN BG BF BI KH CM CA CV CF TD CL CN CO KM CG CD CR CI HR CU CY CZ
DK DJ DM DO EC EG SV GQ ER EE SZ ET FJ FI FR GA GM GE DE GH GR GD GT GN GW GY HT HN HK HU IS IN ID IR IQ IE IL IT JM JP JO KZ KE KI KP KR KW KG LA LV LB
LS LR LY LI LT LU MO MG MW MY MV ML MT MH MR MU MX FM MD MC MN ME MA MZ MM NA NR NP NL NZ NI NE NG MK NO OM PK PW PS PA PG PY PE PH PL PT QA RO RU RW KN
LC VC WS SM ST SA SN RS SC SL SG SK SI SB SO ZA SS ES LK SD SR SE CH SY TW TJ TZ TH TL TG TO TT TN TR TM TV UG UA AE GB US UY UZ VU VA VE VN YE ZM ZW`.split(
    /\s/,
  );

const locales = { en: 'en', zh_CN: 'zh-Hans', zh_TW: 'zh-Hant' };

export const countryName = (code: string, lang: Lang) =>
  new Intl.DisplayNames(locales[lang], { type: 'region' }).of(code) ?? code;

export const countries = (lang: Lang) =>
  codes
    .map(id => ({ id, country: countryName(id, lang), country_en: countryName(id, 'en') }))
    .sort((one, other) => one.country.localeCompare(other.country, locales[lang]));

/** The names of where somebody is, as users' records carry them. */
export function placeNames({ countryId, provinceId, cityId }: UserLocation, lang: Lang) {
  const province = provinces[countryId ?? '']?.find(({ id }) => id === provinceId);
  const city = province?.cities.find(({ id }) => id === cityId);
  return {
    country: countryId ? countryName(countryId, lang) : null,
    state: province ? getRegionName(province, lang) : null,
    city: city ? getRegionName(city, lang) : null,
  };
}
