import { useEffect } from 'react';
import { getCountryList } from '@/actions/common';
import { useAppDispatch, useAppSelector } from '@/store';

/** The countries to choose from; they are loaded once. */
export function useCountries() {
  const dispatch = useAppDispatch();
  const countries = useAppSelector(state => state.common.countries);
  const areMissing = countries.length === 0;
  useEffect(() => {
    if (areMissing) void dispatch(getCountryList());
  }, [dispatch, areMissing]);
  return countries;
}
