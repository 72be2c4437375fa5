import { provinces } from '@/constants/provinces';
import { getPlaceName } from './placeNames';

test.each([
  ['a city', 'CN', '440000000000', 'GuangZhou', ['GuangZhou', '广州', '廣州']],
  ['a province alone', 'CN', '440000000000', null, ['GuangDong', '广东', '廣東']],
  ['a municipality by its own name', 'CN', '110000000000', 'ShiXiaQu', ['BeiJing', '北京', '北京']],
  ['the counties of a municipality', 'CN', '500000000000', 'Xian', ['Xian', '县', '縣']],
  ['one of two cities with the same id', 'CN', '320000000000', 'SuZhou', ['SuZhou', '苏州', '蘇州']],
  ['the other', 'CN', '340000000000', 'SuZhou', ['SuZhou', '宿州', '宿州']],
  ['a state', 'AU', 'NSW', null, ['New South Wales', '新南威尔士州', '新南威爾士州']],
  ['a state whose city is unknown', 'AU', 'VIC', '1234', ['Victoria', '维多利亚州', '維多利亞州']],
  ['a province of another country', 'AU', '440000000000', 'GuangZhou', [undefined, undefined, undefined]],
  ['a country without provinces', 'NZ', null, null, [undefined, undefined, undefined]],
])('names %s', (_, countryId, provinceId, cityId, names) => {
  expect(
    (['en', 'zh_CN', 'zh_TW'] as const).map(lang => getPlaceName(provinces[countryId], { provinceId, cityId }, lang)),
  ).toEqual(names);
});

test('no two places of a list share an id, and traditional names keep their length', () => {
  const lists = Object.values(provinces).flatMap(list => [list, ...list.map(({ cities }) => cities)]);
  for (const list of lists) {
    expect(new Set(list.map(({ id }) => id)).size).toBe(list.length);
    expect(list.filter(({ cn, cn_tw }) => cn.length !== cn_tw.length)).toEqual([]);
  }
});
