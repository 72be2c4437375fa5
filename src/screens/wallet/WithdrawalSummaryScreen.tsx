import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { createNewWithdrawalV2 } from '@/actions/wallet/withdrawal';
import { Button } from '@/components/basics/Button';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { LabelledField } from '@/components/form/LabelledField';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Screen } from '@/components/screen/Screen';
import { SolidItemContainer } from '@/components/list/SolidItemContainer';
import { Text } from '@/components/basics/Text';
import type { Opening } from '@/components/window/useOpening';
import { useTask } from '@/components/form/useTask';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { isABN } from '@/utils/form/checks';
import { feeOff } from '@/utils/money/fees';
import { getCurrencySignByCurrencyCode } from '@/utils/money/money';
import { backTo, type SceneProps } from '@/utils/navigation';
import { PaymentMethod } from './PaymentMethod';
import { PriceRow } from './PriceRow';
import { getReceivingChannel } from './receivingChannels';
import { WithdrawModal } from './WithdrawModal';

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
  const [isConditionAgreed, setConditionAgreed] = useState(false);
  const dialog = useRef<Opening>(null);
  const { run, isRunning, frame } = useTask(() => backTo('landingScreen'));

  const channel = getReceivingChannel(paymentMethod);
  const fee = feeOff(amount, channel ? rates[channel.rate] : 0);
  const sign = getCurrencySignByCurrencyCode(currencyCode);
  const prices = (
    <>
      <PriceRow label={labels.amount} value={`${sign}${amount}`} />
      {fee.fee > 0 ? (
        <PriceRow label={`${channel?.feeLabel} (${fee.percentage}%)`} value={`- ${sign}${fee.shownFee}`} />
      ) : null}
      <PriceRow isTotal label={labels.receivableAmount} value={`${sign}${fee.withoutFee}`} />
    </>
  );
  const abnError = abn ? (isABN(abn) ? '' : messages.abnWrongFormat) : gst ? messages.abnMustBeFilledForGST : '';

  const withdraw = (pw: string) => {
    dialog.current?.close();
    void run(
      createNewWithdrawalV2({
        pw,
        amount,
        paymentMethodDetailId: paymentMethod.id,
        serviceFee: fee.fee,
        abn,
        gst,
      }),
    );
  };

  return (
    <Screen
      {...frame}
      title={labels.withdrawalSummary}
      action={
        <Button
          title={labels.withdraw}
          isDisabled={isRunning || !isConditionAgreed || (hasTaxDetails && abnError !== '')}
          onPress={() => dialog.current?.open()}
          canRepeat
        />
      }
    >
      <LabelledField label={labels.receivingMethod}>
        <SolidItemContainer style={styles.method}>
          <PaymentMethod method={paymentMethod} style={styles.row} />
        </SolidItemContainer>
      </LabelledField>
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
      <CheckBoxWithText
        label={messages.confirmAllInfoAreCorrect}
        value={isConditionAgreed}
        onChange={setConditionAgreed}
      />
      <WithdrawModal ref={dialog} percentage={fee.percentage} onSubmit={withdraw}>
        {prices}
      </WithdrawModal>
    </Screen>
  );
}

const styles = StyleSheet.create({ method: { padding: 0, overflow: 'hidden' }, row: { marginBottom: -2 } });
