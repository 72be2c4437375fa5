import { getFundTxnHistoryListByPage } from '@/actions/wallet/fund';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { TransactionRow } from './TransactionRow';
import { useSeen } from '@/components/screen/useSeen';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { formatUTCToLocalMonthYear } from '@/utils/time/dates';

export function FundTransactionListScreen() {
  const dispatch = useAppDispatch();
  const { txnHistoryList, page, maxPage } = useAppSelector(state => state.fund.fundTxnHistory);
  useSeen(
    'transaction',
    txnHistoryList.map(({ id }) => id),
  );

  return (
    <Screen title={labels.txnHistory} canScroll={false}>
      <PagedList
        data={txnHistoryList}
        load={page => dispatch(getFundTxnHistoryListByPage({ page }))}
        page={page}
        maxPage={maxPage}
        headingOf={({ txn_date }, now) => formatUTCToLocalMonthYear(txn_date, now)}
        emptyText={labels.youHaveNotMadeAnyTransactions}
        emptyIcon="account-balance-wallet"
        renderItem={({ item }) => <TransactionRow txn={item} />}
      />
    </Screen>
  );
}
