import type { ReactNode } from 'react';
import { getFundBalance } from '@/actions/wallet/fund';
import { Await } from '@/components/screen/Await';
import { useAppDispatch, useAppSelector } from '@/store';

/** Shows its content once the wallet has loaded: before that neither its currency nor its limits are known. */
export function AwaitWallet({ title, children }: { title?: string; children: ReactNode }) {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector(state => state.fund.fundSummary.currencyCode !== '');
  return (
    <Await title={title} isThere={isKnown} mayBeOld load={() => dispatch(getFundBalance())}>
      {children}
    </Await>
  );
}
