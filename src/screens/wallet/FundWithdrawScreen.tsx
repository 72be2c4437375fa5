import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { PriceTextInput } from '@/components/form/PriceTextInput';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppSelector } from '@/store';
import { isWithin } from '@/utils/money/fees';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { open } from '@/utils/navigation';

export function FundWithdrawScreen() {
  const { balance, currencyCode } = useAppSelector(state => state.fund.fundSummary);
  const { minWithdrawAmt: min, maxWithdrawAmt } = useAppSelector(state => state.fund.fundWithdrawParam);
  const [amount, setAmount] = useState('');
  const max = Math.min(balance, maxWithdrawAmt);
  const sign = getCurrencySignByCurrencyCode(currencyCode);
  const isGood = isWithin(amount, min, max);
  const proceed = () => {
    if (isGood) open('chooseWithdrawalPaymentMethodScreen', { amount: Number(amount).toFixed(2) });
  };

  return (
    <Screen
      title={labels.withdraw}
      onSubmit={proceed}
      action={
        <>
          <Button title={labels.choosePaymentMethod} isDisabled={!isGood} onPress={proceed} />
          <Button
            kind="outline"
            icon="credit-card"
            title={labels.myPaymentMethods}
            onPress={() => open('fundWithdrawPaymentMethodListScreen')}
          />
        </>
      }
    >
      <Text>{fillIn(messages.withdrawInfo, sign, min, max)}</Text>
      <PriceTextInput
        label={labels.amount}
        currencySign={sign}
        currencyCode={currencyCode}
        value={amount}
        onChange={setAmount}
        min={min}
        max={max}
      />
    </Screen>
  );
}
