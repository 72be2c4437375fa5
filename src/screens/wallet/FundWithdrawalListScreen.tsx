import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFundWithdrawConfigV2, getWithdrawalList } from '@/actions/wallet/withdrawal';
import type { Withdrawal } from '@/api/fund';
import { Button } from '@/components/basics/Button';
import { PagedList } from '@/components/list/PagedList';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { COLOR, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { isIncompleteProfileAccount } from '@/store/selectors';
import { confirm } from '@/utils/confirm';
import { formatUTCToLocalMonthYear, formatUTCToLocalNaturalDateTime } from '@/utils/time/dates';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { open, wayBack } from '@/utils/navigation';
import { AwaitWallet } from '@/components/wallet/AwaitWallet';
import { useSeen } from '@/components/screen/useSeen';
import { PaymentMethod } from './PaymentMethod';
import { describeMethod } from './receivingChannels';

export function FundWithdrawalListScreen() {
  const dispatch = useAppDispatch();
  const { withdrawalList } = useAppSelector(state => state.fund.withdrawals);
  useSeen(
    'withdrawal',
    withdrawalList.map(({ created_at }) => created_at),
  );
  const needsPassword = useAppSelector(
    state => !isIncompleteProfileAccount(state) && state.user.user.noPassword === true,
  );

  const limits = useRef<Promise<unknown>>(null);
  const load = async () => {
    if (!limits.current) limits.current = dispatch(getFundWithdrawConfigV2());
    const isDone = await dispatch(getWithdrawalList());
    // Without the limits an alert leads away from here. A list that failed, too, needn't say so behind it.
    return (await limits.current) ? isDone : new Promise(() => {});
  };
  const start = useEffectEvent(() => {
    if (needsPassword)
      confirm('', messages.passwordSetup, () => open('changePasswordScreen'), { no: labels.later, onNo: wayBack() });
  });
  useEffect(() => {
    start();
  }, []);

  return (
    <Screen title={labels.myWithdrawals} canScroll={false}>
      <PagedList
        data={withdrawalList}
        load={load}
        headingOf={({ created_at }, now) => formatUTCToLocalMonthYear(created_at, now)}
        emptyText={messages.youHaveNotMadeWithdrawal}
        emptyIcon="payments"
        ListHeaderComponent={
          <AwaitWallet>
            <NewWithdrawal />
          </AwaitWallet>
        }
        renderItem={({ item }) => <WithdrawalRow withdrawal={item} />}
      />
    </Screen>
  );
}

function NewWithdrawal() {
  const { balance, currencyCode } = useAppSelector(state => state.fund.fundSummary);
  const { minWithdrawAmt: min, maxWithdrawAmt: max } = useAppSelector(state => state.fund.fundWithdrawParam);
  const isEnough = balance >= min;
  return (
    <View style={styles.start}>
      <Button
        icon="add"
        title={labels.makeWithdrawal}
        isDisabled={!isEnough}
        onPress={() => open('fundWithdrawScreen')}
      />
      {isEnough ? null : (
        <>
          <Text kind="error">{messages.balanceInsufficient}</Text>
          <Text kind="note">
            {fillIn(messages.withdrawInfo, getCurrencySignByCurrencyCode(currencyCode), min, max)}
          </Text>
        </>
      )}
    </View>
  );
}

function WithdrawalRow({ withdrawal }: { withdrawal: Withdrawal }) {
  const { status_name, withdrawal_date, currency_code, amount } = withdrawal;
  return (
    <PaymentMethod
      method={withdrawal}
      title={status_name}
      notes={[
        formatUTCToLocalNaturalDateTime(withdrawal_date),
        withdrawal.beneficiary_name,
        describeMethod(withdrawal),
      ]}
      value={
        <Text kind="strong" style={{ color: COLOR.SUCCESS_TEXT }}>
          {getCurrencySignByCurrencyCode(currency_code)}
          {amount}
          <Text kind="caption"> {currency_code}</Text>
        </Text>
      }
    />
  );
}

const styles = StyleSheet.create({ start: { padding: space.m, gap: space.s } });
