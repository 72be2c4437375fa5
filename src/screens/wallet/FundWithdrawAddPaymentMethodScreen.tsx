import { useEffect, useState, type ComponentProps } from 'react';
import { getCountryList } from '@/actions/common';
import { resetNewPaymentMethodState, saveNewPaymentMethodDetailV2, updateNewPaymentMethodState, validateAddNewPaymentMethodField } from '@/actions/withdrawal';
import { Button } from '@/components/Button';
import { CheckBoxWithText } from '@/components/CheckBoxWithText';
import { LabelledInput } from '@/components/LabelledInput';
import { PickerWithLabel } from '@/components/PickerWithLabel';
import { RadioGroupWithLabel } from '@/components/RadioGroupWithLabel';
import { Screen } from '@/components/Screen';
import { SolidItemContainer } from '@/components/SolidItemContainer';
import { Text } from '@/components/Text';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { Modal } from '@/reducers/slice';
import { useAppDispatch, useAppSelector } from '@/store';
import { back } from '@/utils/navigation';
import { checkPaymentMethodField, getPaymentMethodFields, isFieldRequired, isPaymentMethodComplete, type PaymentMethodField } from '@/utils/paymentMethod';

const channels = [
  { key: 1, label: labels.alipay },
  { key: 2, label: labels.paypal },
  { key: 3, label: labels.bankTransfer },
] as const;

const inputs: Record<PaymentMethodField, ComponentProps<typeof LabelledInput>> = {
  name: { label: labels.fullNameRegistered, maxLength: 100, autoCapitalize: 'words' },
  alipayUsername: { label: labels.alipayEmailOrMobile, maxLength: 100, keyboardType: 'email-address' },
  paypalEmail: { label: labels.paypalEmail, maxLength: 100, keyboardType: 'email-address' },
  bankAccNo: { label: labels.accNo, maxLength: 20 },
  bsb: { label: labels.bsb, maxLength: 6, keyboardType: 'number-pad' },
  bankIban: { label: labels.iban, maxLength: 39, autoCapitalize: 'characters' },
  bankSwift: { label: labels.bankSwiftCode, maxLength: 11, autoCapitalize: 'characters' },
  bankName: { label: labels.bankName, maxLength: 255 },
  bankAddress: { label: labels.bankAddress, maxLength: 255 },
};

export function FundWithdrawAddPaymentMethodScreen() {
  const dispatch = useAppDispatch();
  const form = useAppSelector(state => state.fund.newPaymentMethod);
  const allowed = useAppSelector(state => state.fund.fundWithdrawParam.allowedPaymentMethodTypes);
  const ownCountry = useAppSelector(state => state.user.user.countryId);
  const [isConditionAgreed, setConditionAgreed] = useState(false);
  const [result, setResult] = useState<Modal | null>(null);

  useEffect(() => {
    dispatch(updateNewPaymentMethodState({ prop: 'bankCountryId', value: ownCountry || null }));
    return () => { dispatch(resetNewPaymentMethodState()); };
  }, [dispatch, ownCountry]);

  const closeResult = () => {
    setResult(null);
    if (result?.mode === 'success') back();
  };

  return (
    <Screen title={labels.addPaymentMethod} modal={result ?? undefined} onModalOk={closeResult}>
      <Text>{messages.addPaymentMethodInfo}</Text>
      <SolidItemContainer>
        <RadioGroupWithLabel
          label={labels.paymentChannel}
          isRequired
          options={channels.filter(({ key }) => !allowed.length || allowed.includes(key))}
          value={form.paymentMethodTypeId}
          onChange={value => dispatch(updateNewPaymentMethodState({ prop: 'paymentMethodTypeId', value }))}
        />
        {form.paymentMethodTypeId === 3 && ownCountry !== 'AU' ? <BankCountry /> : null}
        {getPaymentMethodFields(form).map(field => (
          <LabelledInput
            key={field}
            {...inputs[field]}
            isRequired={isFieldRequired(field, form)}
            value={form[field]}
            error={form.error[field as keyof typeof form.error] && checkPaymentMethodField(field, form)}
            onChange={value => dispatch(updateNewPaymentMethodState({ prop: field, value }))}
            onBlur={() => dispatch(validateAddNewPaymentMethodField(field))}
          />
        ))}
      </SolidItemContainer>
      {form.paymentMethodTypeId ? (
        <SolidItemContainer>
          <CheckBoxWithText label={messages.confirmAllInfoAreCorrect} value={isConditionAgreed} onChange={setConditionAgreed} />
          <Button title={labels.save} isDisabled={!isConditionAgreed || !isPaymentMethodComplete(form)} onPress={async () => setResult(await dispatch(saveNewPaymentMethodDetailV2()))} />
        </SolidItemContainer>
      ) : null}
    </Screen>
  );
}

function BankCountry() {
  const dispatch = useAppDispatch();
  const countries = useAppSelector(state => state.common.countries);
  const countryId = useAppSelector(state => state.fund.newPaymentMethod.bankCountryId);
  const isMissing = countries.length === 0;
  useEffect(() => { if (isMissing) void dispatch(getCountryList()); }, [dispatch, isMissing]);

  return (
    <PickerWithLabel
      label={labels.bankCountry}
      isRequired
      canSearch
      placeholder={labels.selectCountry}
      options={countries.map(({ key, label, country_en }) => ({ key, label, searchKey: country_en }))}
      value={countryId}
      onChange={value => dispatch(updateNewPaymentMethodState({ prop: 'bankCountryId', value }))}
    />
  );
}
