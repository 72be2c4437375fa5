import { useState } from 'react';
import { getCountryList } from '@/actions/common';
import { OptionRow } from '@/components/window/OptionRow';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { SearchBar } from '@/components/form/SearchBar';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { backTo, open, type SceneProps } from '@/utils/navigation';

/** Countries whose lists of provinces follow. */
const withProvinces = ['AU', 'CN'];

export function CountryScreen({
  route: {
    params: { selectedLocation, isCountryOnly = false, ...request },
  },
}: SceneProps<'countryScreen'>) {
  const dispatch = useAppDispatch();
  const countries = useAppSelector(state => state.common.countries);
  const [term, setTerm] = useState('');
  const wanted = term.trim().toLowerCase();
  const found = countries.filter(({ id, label, country_en }) =>
    [id, label, country_en].some(text => text.toLowerCase().includes(wanted)),
  );

  const leadsOn = (countryId: string) => !isCountryOnly && withProvinces.includes(countryId);
  const choose = (countryId: string) => {
    if (leadsOn(countryId)) return open('provinceScreen', { countryId, ...request });
    backTo(request.popToKey);
    request.onLocationSelect({ countryId });
  };

  return (
    <Screen title={isCountryOnly ? labels.country : labels.countryOrRegion} canScroll={false}>
      <SearchBar value={term} onChange={setTerm} />
      <PagedList
        data={found}
        filter={term}
        load={async () => countries.length > 0 || dispatch(getCountryList())}
        emptyText={labels.noMatches}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => (
          <OptionRow
            option={item}
            isSelected={item.id === selectedLocation?.countryId}
            leadsOn={leadsOn(item.id)}
            onPress={() => choose(item.id)}
          />
        )}
      />
    </Screen>
  );
}
