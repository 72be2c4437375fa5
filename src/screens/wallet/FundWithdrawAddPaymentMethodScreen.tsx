import { useEffect, useState, type ComponentProps } from 'react';
import {
  paymentMethodForm,
  saveNewPaymentMethodDetailV2,
  updateNewPaymentMethodState,
} from '@/actions/wallet/withdrawal';
import { Button } from '@/components/basics/Button';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { LabelledField } from '@/components/form/LabelledField';
import { LabelledInput } from '@/components/form/LabelledInput';
import { LocationField } from '@/components/form/LocationField';
import { PaymentChoices } from '@/components/wallet/PaymentChoices';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { useForm } from '@/components/form/useForm';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { back } from '@/utils/navigation';
import {
  getPaymentMethodFields,
  hasAccount,
  isFieldRequired,
  isPaymentMethodComplete,
  type PaymentMethodField,
} from '@/utils/money/paymentMethod';
import { receivingChannels } from './receivingChannels';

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
  const { values: form, change, field, run, frame } = useForm(paymentMethodForm, saveNewPaymentMethodDetailV2, back);
  const allowed = useAppSelector(state => state.fund.fundWithdrawParam.allowedPaymentMethodTypes);
  const ownCountry = useAppSelector(state => state.user.user.countryId);
  const [isConditionAgreed, setConditionAgreed] = useState(false);
  const [isTried, setTried] = useState(false);

  useEffect(() => {
    dispatch(updateNewPaymentMethodState({ prop: 'bankCountryId', value: ownCountry || null }));
  }, [dispatch, ownCountry]);

  const save = () => {
    setTried(true);
    const isGood = isConditionAgreed && isPaymentMethodComplete(form);
    // With nothing to do the form only tells what is wrong.
    void run(isGood ? saveNewPaymentMethodDetailV2() : paymentMethodForm.submit(async () => null));
  };
  // What no field can tell by itself.
  const missing = (isThere: boolean, text: string) => (isTried && !isThere ? text : undefined);

  return (
    <Screen
      {...frame}
      onSubmit={save}
      title={labels.addPaymentMethod}
      action={form.paymentMethodTypeId ? <Button title={labels.save} onPress={save} canRepeat /> : null}
    >
      <Text>{messages.addPaymentMethodInfo}</Text>
      <LabelledField label={labels.paymentChannel} isRequired>
        <PaymentChoices
          label={labels.paymentChannel}
          options={receivingChannels.filter(({ key }) => !allowed.length || allowed.includes(key))}
          value={form.paymentMethodTypeId}
          onChange={value => {
            setTried(false);
            change('paymentMethodTypeId', value);
          }}
        />
      </LabelledField>
      {form.paymentMethodTypeId === 3 && ownCountry !== 'AU' ? (
        <LocationField
          label={labels.bankCountry}
          isRequired
          isCountryOnly
          value={{ countryId: form.bankCountryId }}
          error={missing(Boolean(form.bankCountryId), messages.fieldCannotEmpty)}
          onChange={({ countryId }) => change('bankCountryId', countryId ?? null)}
        />
      ) : null}
      {getPaymentMethodFields(form).map(name => (
        <LabelledInput
          key={name}
          {...inputs[name]}
          {...field(name)}
          error={(name === 'bankIban' && missing(hasAccount(form), messages.ibanOrAccNoNeeded)) || field(name).error}
          isRequired={isFieldRequired(name, form)}
        />
      ))}
      {form.paymentMethodTypeId ? (
        <LabelledField error={missing(isConditionAgreed, messages.pleaseConfirmInfo)}>
          <CheckBoxWithText
            label={messages.confirmAllInfoAreCorrect}
            value={isConditionAgreed}
            onChange={setConditionAgreed}
          />
        </LabelledField>
      ) : null}
    </Screen>
  );
}
