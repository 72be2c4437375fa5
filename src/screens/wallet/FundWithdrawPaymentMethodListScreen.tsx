import { deletePaymentMethod } from '@/actions/wallet/withdrawal';
import type { PaymentMethodDetail } from '@/api/fund';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { PaymentMethod } from './PaymentMethod';
import { PaymentMethodList } from './PaymentMethodList';
import { describeMethod } from './receivingChannels';

export function FundWithdrawPaymentMethodListScreen() {
  const dispatch = useAppDispatch();
  const maxPaymentMethod = useAppSelector(state => state.fund.fundWithdrawParam.maxPaymentMethod);

  const askToDelete = (method: PaymentMethodDetail) =>
    confirm(
      labels.delete,
      `${messages.areYouSureYouWantToDeleteThis}\n${describeMethod(method)}`,
      () => dispatch(deletePaymentMethod({ paymentMethodDetailId: method.id })),
      { isDestructive: true },
    );

  return (
    <Screen title={labels.myPaymentMethods} canScroll={false}>
      <PaymentMethodList
        note={fillIn(messages.allowedUpToNPaymentMethod, maxPaymentMethod)}
        renderMethod={method => (
          <PaymentMethod
            method={method}
            controls={
              <HeaderButton
                icon="delete-outline"
                title={`${labels.delete}, ${describeMethod(method)}`}
                onPress={() => askToDelete(method)}
              />
            }
          />
        )}
      />
    </Screen>
  );
}
