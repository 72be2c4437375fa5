import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { open, type SceneProps } from '@/utils/navigation';
import { PaymentMethod } from './PaymentMethod';
import { PaymentMethodList } from './PaymentMethodList';

export function ChooseWithdrawalPaymentMethodScreen({
  route: {
    params: { amount },
  },
}: SceneProps<'chooseWithdrawalPaymentMethodScreen'>) {
  return (
    <Screen title={labels.choosePaymentMethod} canScroll={false}>
      <PaymentMethodList
        renderMethod={method => (
          <PaymentMethod
            method={method}
            onPress={() => open('withdrawalSummaryScreen', { amount, paymentMethod: method })}
          />
        )}
      />
    </Screen>
  );
}
