import { Icon } from '@/components/basics/Icon';
import { Screen } from '@/components/screen/Screen';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { COLOR } from '@/constants/theme';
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
          <TouchableOpacityDebounce onPress={() => open('withdrawalSummaryScreen', { amount, paymentMethod: method })}>
            <SolidItemContainer>
              <PaymentMethod method={method}>
                <Icon name="chevron-right" color={COLOR.QUIET_TEXT} />
              </PaymentMethod>
            </SolidItemContainer>
          </TouchableOpacityDebounce>
        )}
      />
    </Screen>
  );
}
