import { useEffect } from 'react';
import { getFundBalance } from '@/actions/wallet/fund';
import { useAppDispatch, useAppSelector } from '@/store';

/** The code of the wallet's currency; empty until the wallet has loaded, which is asked for. */
export function useCurrency() {
  const dispatch = useAppDispatch();
  const currencyCode = useAppSelector(state => state.fund.fundSummary.currencyCode);
  useEffect(() => {
    if (!currencyCode) void dispatch(getFundBalance());
  }, [dispatch, currencyCode]);
  return currencyCode;
}
