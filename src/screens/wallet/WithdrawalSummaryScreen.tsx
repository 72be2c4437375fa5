import { useRef, useState } from 'react';
import { createNewWithdrawalV2 } from '@/actions/withdrawal';
import { Button } from '@/components/Button';
import { CheckBoxWithText } from '@/components/CheckBoxWithText';
import { LabelledInput } from '@/components/LabelledInput';
import { Screen } from '@/components/Screen';
import { SolidItemContainer } from '@/components/SolidItemContainer';
import { Text } from '@/components/Text';
import type { Opening } from '@/components/useOpening';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Modal } from '@/reducers/slice';
import { useAppDispatch, useAppSelector } from '@/store';
import { isVMXTeacher } from '@/store/selectors';
import { isABN } from '@/utils/checks';
import { feeOn } from '@/utils/fees';
import { getCurrencySignByCurrencyCode } from '@/utils/money';
import { backTo, type SceneProps } from '@/utils/navigation';
import { PaymentMethod } from './PaymentMethod';
import { PriceRow } from './PriceRow';
import { WithdrawModal } from './WithdrawModal';

const channels = {
  1: { rate: 'alipay', fee: () => labels.alipayProcessingFee },
  2: { rate: 'paypal', fee: () => labels.thirdPartyProcessingFee },
  3: { rate: 'bank_xfer', fee: () => labels.thirdPartyProcessingFee },
} as const;

export function WithdrawalSummaryScreen({ route: { params: { amount, paymentMethod } } }: SceneProps<'withdrawalSummaryScreen'>) {
  const dispatch = useAppDispatch();
  const currencyCode = useAppSelector(state => state.fund.fundSummary.currencyCode);
  const rates = useAppSelector(state => state.fund.fundWithdrawParam.withdrawalSurchargeRate);
  const user = useAppSelector(state => state.user.user);
  const hasTaxDetails = useAppSelector(isVMXTeacher) && currencyCode === 'AUD';

  const [abn, setAbn] = useState(user.abn ?? '');
  const [gst, setGst] = useState(Boolean(user.gst));
  const [isTyping, setTyping] = useState(false);
  const [isConditionAgreed, setConditionAgreed] = useState(false);
  const [result, setResult] = useState<Modal | null>(null);
  const dialog = useRef<Opening>(null);

  const channel = channels[paymentMethod.payment_method_type_id];
  const fee = feeOn(amount, rates[channel.rate]);
  const sign = getCurrencySignByCurrencyCode(currencyCode);
  const prices = (
    <>
      <PriceRow label={labels.amount} value={`${sign}${amount}`} />
      {fee.fee > 0 ? <PriceRow label={`${channel.fee()} (${fee.percentage}%)`} value={`- ${sign}${fee.fee.toFixed(2)}`} /> : null}
      <PriceRow isTotal label={labels.receivableAmount} value={`${sign}${fee.withoutFee}`} />
    </>
  );
  const abnError = abn ? (isABN(abn) ? '' : messages.abnWrongFormat) : gst ? messages.abnMustBeFilledForGST : '';

  const withdraw = async (pw: string) => {
    dialog.current?.close();
    setResult(await dispatch(createNewWithdrawalV2({ pw, amount, paymentMethodDetailId: paymentMethod.id, serviceFee: fee.exact, ...hasTaxDetails ? { abn, gst } : {} })));
  };
  const closeResult = () => {
    setResult(null);
    if (result?.mode !== 'error') backTo('landingScreen');
  };

  return (
    <Screen title={labels.withdrawalSummary} modal={result ?? undefined} onModalOk={closeResult}>
      <SolidItemContainer>
        <Text kind="subtitle" role="heading" aria-level={2}>{labels.paymentMethod}</Text>
        <PaymentMethod method={paymentMethod} />
      </SolidItemContainer>
      <SolidItemContainer>
        <PriceRow label={labels.currency} value={currencyCode} />
        {prices}
      </SolidItemContainer>
      {hasTaxDetails ? (
        <SolidItemContainer>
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
        </SolidItemContainer>
      ) : null}
      <SolidItemContainer>
        <CheckBoxWithText label={messages.confirmAllInfoAreCorrect} value={isConditionAgreed} onChange={setConditionAgreed} />
        <Button title={labels.withdraw} isDisabled={!isConditionAgreed || (hasTaxDetails && abnError !== '')} onPress={() => dialog.current?.open()} canRepeat />
      </SolidItemContainer>
      <WithdrawModal ref={dialog} percentage={fee.percentage} onSubmit={withdraw}>{prices}</WithdrawModal>
    </Screen>
  );
}
