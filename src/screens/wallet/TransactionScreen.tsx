import type { ReactNode } from 'react';
import { getFundTransactionDetail, resetFundTxnDetailState } from '@/actions/wallet/fund';
import { Await } from '@/components/screen/Await';
import { Screen } from '@/components/screen/Screen';
import { useOwnRecord } from '@/components/screen/useOwnRecord';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';

type TransactionScreenProps = { fundTxnId: number; /** Finds the transaction in the store. */ children: ReactNode };

/** Holds one transaction while it is open. */
export function TransactionScreen({ fundTxnId, children }: TransactionScreenProps) {
  const dispatch = useAppDispatch();
  const isThere = useAppSelector(state => state.fund.fundTxnDetails.fundTxn.id === fundTxnId);
  useOwnRecord(resetFundTxnDetailState);
  return (
    <Screen title={labels.txnHistory}>
      <Await isThere={isThere} load={() => dispatch(getFundTransactionDetail({ fundTxnId }))}>
        {children}
      </Await>
    </Screen>
  );
}
