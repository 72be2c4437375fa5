import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { getPaymentMethodDetailList } from '@/actions/wallet/withdrawal';
import type { PaymentMethodDetail } from '@/api/fund';
import { Button } from '@/components/basics/Button';
import { PagedList } from '@/components/list/PagedList';
import { Text } from '@/components/basics/Text';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';

type PaymentMethodListProps = { note?: string; renderMethod: (method: PaymentMethodDetail) => ReactElement };

/** The accounts that the user has saved for withdrawals, and the way to add one. */
export function PaymentMethodList({ note, renderMethod }: PaymentMethodListProps) {
  const dispatch = useAppDispatch();
  const { isLoading, paymentMethodList } = useAppSelector(state => state.fund.paymentMethods);
  const maxPaymentMethod = useAppSelector(state => state.fund.fundWithdrawParam.maxPaymentMethod);

  return (
    <PagedList
      data={paymentMethodList}
      load={() => dispatch(getPaymentMethodDetailList())}
      emptyText={messages.noPaymentMethodFound}
      emptyIcon="credit-card"
      ListHeaderComponent={
        <View style={styles.head}>
          {note ? <Text>{note}</Text> : null}
          <Button
            kind="outline"
            icon="add"
            title={labels.addPaymentMethod}
            isDisabled={isLoading || paymentMethodList.length >= maxPaymentMethod}
            onPress={() => open('fundWithdrawAddPaymentMethodScreen')}
          />
        </View>
      }
      renderItem={({ item }) => renderMethod(item)}
    />
  );
}

const styles = StyleSheet.create({ head: { padding: space.m, gap: space.m } });
