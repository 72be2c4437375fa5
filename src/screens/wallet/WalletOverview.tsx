import { StyleSheet, View } from 'react-native';
import { askFor } from '@/actions/request';
import { refreshWallet } from '@/actions/wallet/fund';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isIncompleteProfileAccount, isVMXTeacher } from '@/store/selectors';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { open } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';
import { Spinner } from '@/components/basics/Spinner';
import { Button } from '@/components/basics/Button';
import { FloatingMenu } from '@/components/list/FloatingMenu';
import { Icon } from '@/components/basics/Icon';
import { PagedList } from '@/components/list/PagedList';
import { SectionHeader } from '@/components/list/SectionHeader';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { useSeen } from '@/components/screen/useSeen';
import { TransactionRow } from './TransactionRow';

/** The wallet's balance, its latest transactions and the ways on from there. */
export function WalletOverview() {
  const dispatch = useAppDispatch();
  const { recentTxnHistoryList, moreTxnHistory } = useAppSelector(state => state.fund.fundSummary);
  useSeen(
    'transaction',
    recentTxnHistoryList.map(({ id }) => id),
  );
  const isTeacher = useAppSelector(isVMXTeacher);
  const isIncomplete = useAppSelector(isIncompleteProfileAccount);

  const topUp = () =>
    isIncomplete ? alert(labels.hint, messages.pleaseCompleteProfileBeforeTopUp) : open('topUpFundScreen');
  const options = [
    { key: 'topUp', icon: 'add', label: labels.deposit, onSelect: topUp },
    {
      key: 'withdrawals',
      icon: 'payments',
      label: labels.myWithdrawals,
      onSelect: () => open('fundWithdrawalListScreen'),
    },
    { key: 'history', icon: 'swap-horiz', label: labels.txnHistory, onSelect: () => open('fundTransactionListScreen') },
  ] as const;

  return (
    <FloatingMenu options={isTeacher ? options.slice(1) : options}>
      <PagedList
        data={recentTxnHistoryList}
        load={() => dispatch(refreshWallet())}
        emptyText={labels.youHaveNotMadeAnyTransactions}
        emptyIcon="account-balance-wallet"
        emptyAction={isTeacher ? undefined : { title: labels.deposit, onPress: topUp }}
        ListHeaderComponent={
          <>
            <Balance />
            <SectionHeader isQuiet title={labels.mostRecentTransactions} />
          </>
        }
        renderItem={({ item }) => <TransactionRow txn={item} />}
        footer={
          moreTxnHistory ? (
            <Button kind="plain" title={labels.moreTxnHistory} onPress={() => open('fundTransactionListScreen')} />
          ) : null
        }
      />
    </FloatingMenu>
  );
}

function Balance() {
  const dispatch = useAppDispatch();
  const { balance, currencyCode, isBalanceLoading } = useAppSelector(state => state.fund.fundSummary);

  return (
    <View style={styles.balance}>
      <View style={styles.line}>
        <View style={styles.refresh}>
          {isBalanceLoading ? (
            <Spinner color={COLOR.WHITE} />
          ) : (
            <Touchable
              aria-label={labels.refresh}
              onPress={() => dispatch(askFor(refreshWallet()))}
              style={styles.refresh}
            >
              <Icon name="refresh" color={COLOR.WHITE} />
            </Touchable>
          )}
        </View>
        <Text kind="display" style={styles.white}>
          {currencyCode ? `${getCurrencySignByCurrencyCode(currencyCode)}${balance}` : '–'}
        </Text>
        <Text style={styles.white}>{currencyCode}</Text>
      </View>
      <Text kind="small" style={[styles.white, styles.capitals]}>
        {labels.studyCredit}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  balance: {
    minHeight: 160,
    margin: space.m,
    marginBottom: space.s,
    padding: space.m,
    borderRadius: radius.m,
    gap: space.xs,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.LIGHT_BLACK,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  refresh: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  white: { color: COLOR.WHITE },
  capitals: { textTransform: 'uppercase' },
});
