import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { LabelledField } from '@/components/form/LabelledField';
import { useTask } from '@/components/form/useTask';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Screen } from '@/components/screen/Screen';
import { PaymentMethodPicker, type PaymentGateway } from '@/components/wallet/PaymentMethodPicker';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { formatPrice } from '@/utils/money/money';
import type { SceneProps } from '@/utils/navigation';
import { PriceRow } from '@/components/wallet/PriceRow';

/** Asks how to pay for what another scene sells, and goes back to that scene's own way on. */
export function PaymentMethodSummaryScreen({
  route: {
    params: {
      currencyCode,
      amount,
      paymentDetails = [],
      paymentMethodChoices,
      paymentCallbacks,
      onPaymentSuccess,
      onPaymentFail,
    },
  },
}: SceneProps<'paymentMethodSummaryScreen'>) {
  const isWXInstalled = useAppSelector(state => state.common.isWXInstalled);
  const [gateway, setGateway] = useState<PaymentGateway>();
  const { run, isRunning, frame } = useTask();
  const { result } = frame;
  const goOn = () => {
    frame.onResultClose();
    if (!result || result.canRepeat) return;
    if (result.mode === 'success') onPaymentSuccess();
    else onPaymentFail(result.mode);
  };

  const gateways = paymentMethodChoices.filter(choice => choice !== 'WX' || isWXInstalled);
  const pay = gateway && paymentCallbacks[gateway];
  return (
    <Screen
      {...frame}
      onResultClose={goOn}
      title={labels.paymentMethod}
      action={
        <>
          <PriceRow isTotal label={labels.paymentAmount} value={formatPrice(currencyCode, amount)} />
          <Button title={labels.proceedToPayment} isDisabled={!pay || isRunning} onPress={() => pay && run(pay)} />
        </>
      }
    >
      {paymentDetails.length ? (
        <SolidItemContainer>
          {paymentDetails.map(detail => (
            <TextDisplayWithLabel key={detail.label} {...detail} />
          ))}
        </SolidItemContainer>
      ) : null}
      <LabelledField label={labels.paymentMethod}>
        {gateways.length ? (
          <PaymentMethodPicker gateways={gateways} value={gateway} onChange={setGateway} />
        ) : (
          <Text>{messages.noPaymentMethodFound}</Text>
        )}
      </LabelledField>
      {gateway === 'OP' ? <Text kind="note">{messages.serviceOnlyAvailableForChinaVerifiedUser}</Text> : null}
    </Screen>
  );
}
