import { useState } from 'react';
import Slider from '@react-native-community/slider';
import { Button } from '@/components/basics/Button';
import { PriceTextInput } from '@/components/form/PriceTextInput';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { COLOR, INPUT, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppSelector } from '@/store';
import { isWithin } from '@/utils/money/fees';
import { formatPrice, getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { open, type SceneProps } from '@/utils/navigation';
import { AwaitWallet } from '@/components/wallet/AwaitWallet';

type TopUp = SceneProps<'topUpFundScreen'>['route']['params'];

export const TopUpFundScreen = ({ route: { params } }: SceneProps<'topUpFundScreen'>) => (
  <AwaitWallet title={labels.studyCreditDeposit}>
    <TopUpForm {...params} />
  </AwaitWallet>
);

function TopUpForm({ amount: suggested, infoText }: TopUp) {
  const { currencyCode, topUpParams } = useAppSelector(state => state.fund.fundSummary);
  const { minTopUpAmt: min, maxTopUpAmt: max, defaultTopUpAmt } = topUpParams;
  const [proposed] = useState(() => String(suggested && suggested > min ? Math.ceil(suggested) : defaultTopUpAmt));
  const [amount, setAmount] = useState(proposed);
  const sign = getCurrencySignByCurrencyCode(currencyCode);
  // What is proposed may be more than can be typed.
  const isGood = isWithin(amount, min, amount === proposed ? Infinity : max);
  const proceed = () => {
    if (isGood) open('topUpPaymentMethodScreen', { amount: Number(amount), currencyCode });
  };

  return (
    <Screen
      title={labels.studyCreditDeposit}
      onSubmit={proceed}
      action={<Button title={labels.proceed} isDisabled={!isGood} onPress={proceed} />}
    >
      {infoText ? (
        <Text style={{ color: COLOR.SUCCESS_TEXT }}>{infoText}</Text>
      ) : (
        <Text>{fillIn(messages.topUpInfo, sign, min, max)}</Text>
      )}
      <PriceTextInput
        label={labels.topUpAmt}
        currencySign={sign}
        currencyCode={currencyCode}
        value={amount}
        onChange={setAmount}
        min={min}
        max={max}
        isWhole
      />
      <Slider
        accessibilityLabel={labels.topUpAmt}
        accessibilityValue={{ text: formatPrice(currencyCode, amount) }}
        minimumValue={min}
        maximumValue={max}
        aria-valuenow={Number(amount)}
        aria-valuemin={min}
        aria-valuemax={max}
        step={10}
        value={Math.min(Number(amount) || min, max)}
        onValueChange={value => setAmount(String(value))}
        minimumTrackTintColor={INPUT.EDIT_BLUE}
        thumbTintColor={INPUT.EDIT_BLUE}
        style={{ height: TOUCH_SIZE }}
      />
    </Screen>
  );
}
