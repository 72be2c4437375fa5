import { useState } from 'react';
import { createNewWithdrawalV2 } from '@/actions/wallet/withdrawal';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { LabelledInput } from '@/components/form/LabelledInput';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { isABN } from '@/utils/form/checks';
import { feeOff } from '@/utils/money/fees';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import type { SceneProps } from '@/utils/navigation';
import { bracketed } from '@/utils/punctuation';
import { PriceRow } from '@/components/wallet/PriceRow';
import { getReceivingChannel } from './receivingChannels';
import { WithdrawalSummary } from './WithdrawalSummary';

export function WithdrawalSummaryScreen({
  route: {
    params: { amount, paymentMethod },
  },
}: SceneProps<'withdrawalSummaryScreen'>) {
  const currencyCode = useAppSelector(state => state.fund.fundSummary.currencyCode);
  const rates = useAppSelector(state => state.fund.fundWithdrawParam.withdrawalSurchargeRate);
  const user = useAppSelector(state => state.user.user);
  const hasTaxDetails = useAppSelector(isVMXTeacher) && currencyCode === 'AUD';

  const [abn, setAbn] = useState(user.abn ?? '');
  const [gst, setGst] = useState(Boolean(user.gst));
  const [isTyping, setTyping] = useState(false);

  const channel = getReceivingChannel(paymentMethod);
  const fee = feeOff(amount, channel ? rates[channel.rate] : 0);
  const sign = getCurrencySignByCurrencyCode(currencyCode);
  const prices = (
    <>
      <PriceRow label={labels.amount} value={`${sign}${amount}`} />
      {fee.fee > 0 ? (
        <PriceRow label={bracketed(channel?.feeLabel ?? '', `${fee.percentage}%`)} value={`- ${sign}${fee.shownFee}`} />
      ) : null}
      <PriceRow isTotal label={labels.receivableAmount} value={`${sign}${fee.withoutFee}`} />
    </>
  );
  const abnError = abn ? (isABN(abn) ? '' : messages.abnWrongFormat) : gst ? messages.abnMustBeFilledForGST : '';

  return (
    <WithdrawalSummary
      paymentMethod={paymentMethod}
      percentage={fee.percentage}
      prices={prices}
      isReady={!hasTaxDetails || abnError === ''}
      send={pw =>
        createNewWithdrawalV2({
          pw,
          amount,
          paymentMethodDetailId: paymentMethod.id,
          serviceFee: fee.fee,
          abn,
          gst,
        })
      }
    >
      <SolidItemContainer>
        <PriceRow label={labels.currency} value={currencyCode} />
        {prices}
      </SolidItemContainer>
      {hasTaxDetails ? (
        <>
          <LabelledInput
            label={labels.abn}
            keyboardType="number-pad"
            maxLength={11}
            value={abn}
            error={isTyping ? '' : abnError}
            onChange={setAbn}
            onFocus={() => setTyping(true)}
            onBlur={() => setTyping(false)}
          />
          <CheckBoxWithText label={messages.registeredForGST} value={gst} onChange={setGst} />
          <Text kind="note">* {messages.thisOnlyAppliesForAusUser}</Text>
        </>
      ) : null}
    </WithdrawalSummary>
  );
}
