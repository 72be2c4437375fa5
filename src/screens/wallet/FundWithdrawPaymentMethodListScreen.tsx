import { deletePaymentMethod } from '@/actions/wallet/withdrawal';
import type { PaymentMethodDetail } from '@/api/fund';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import { PaymentMethod } from './PaymentMethod';
import { PaymentMethodList } from './PaymentMethodList';
import { getReceivingChannel } from './receivingChannels';

export function FundWithdrawPaymentMethodListScreen() {
  const dispatch = useAppDispatch();
  const maxPaymentMethod = useAppSelector(state => state.fund.fundWithdrawParam.maxPaymentMethod);

  const askToDelete = (method: PaymentMethodDetail) =>
    confirm(
      labels.delete,
      `${messages.areYouSureYouWantToDeleteThis}\n${describe(method)}`,
      () => dispatch(deletePaymentMethod({ paymentMethodDetailId: method.id })),
      { yes: labels.delete, isDestructive: true },
    );

  return (
    <Screen title={labels.myPaymentMethods} canScroll={false}>
      <PaymentMethodList
        note={fillIn(messages.allowedUpToNPaymentMethod, maxPaymentMethod)}
        renderMethod={method => (
          <SolidItemContainer>
            <PaymentMethod method={method}>
              <HeaderButton
                icon="delete-outline"
                title={`${labels.delete}, ${describe(method)}`}
                onPress={() => askToDelete(method)}
              />
            </PaymentMethod>
          </SolidItemContainer>
        )}
      />
    </Screen>
  );
}

/** Tells the accounts apart: most are in the same person's name. */
function describe(method: PaymentMethodDetail) {
  const channel = getReceivingChannel(method);
  return channel ? [channel.label, ...channel.linesOf(method)].filter(Boolean).join(', ') : method.beneficiary_name;
}
