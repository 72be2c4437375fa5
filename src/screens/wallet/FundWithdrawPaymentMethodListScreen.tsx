import { deletePaymentMethod } from '@/actions/withdrawal';
import { HeaderButton } from '@/components/Header';
import { Screen } from '@/components/Screen';
import { SolidItemContainer } from '@/components/SolidItemContainer';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { PaymentMethod } from './PaymentMethod';
import { PaymentMethodList } from './PaymentMethodList';

export function FundWithdrawPaymentMethodListScreen() {
  const dispatch = useAppDispatch();
  const maxPaymentMethod = useAppSelector(state => state.fund.fundWithdrawParam.maxPaymentMethod);

  const askToDelete = (paymentMethodDetailId: number) =>
    confirm(labels.delete, messages.areYouSureYouWantToDeleteThis, () => dispatch(deletePaymentMethod({ paymentMethodDetailId })), { yes: labels.delete, isDestructive: true });

  return (
    <Screen title={labels.myPaymentMethods} canScroll={false}>
      <PaymentMethodList
        note={fillIn(messages.allowedUpToNPaymentMethod, maxPaymentMethod)}
        renderMethod={method => (
          <SolidItemContainer>
            <PaymentMethod method={method}>
              <HeaderButton icon="delete-outline" title={`${labels.delete}, ${method.beneficiary_name}`} onPress={() => askToDelete(method.id)} />
            </PaymentMethod>
          </SolidItemContainer>
        )}
      />
    </Screen>
  );
}
