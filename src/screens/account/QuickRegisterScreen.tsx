import { useRef } from 'react';
import { basicForm, validateFieldsAndRegisterBasicAccount } from '@/actions/account/registration';
import { AgreementModal } from './AgreementModal';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Screen } from '@/components/screen/Screen';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { getConfirmationError, getEmailError, getPasswordError } from '@/utils/form/fieldErrors';
import { appVersion } from '@/utils/platform/device';
import { EmailInput } from './EmailInput';
import { PersonFields } from './PersonFields';
import { ReferralCodeField } from './ReferralCodeField';
import { useRegistration } from './useRegistration';

/** Makes a basic account. Whether it becomes a student's or a teacher's is settled later. */
export function QuickRegisterScreen() {
  const agreement = useRef<Opening>(null);
  const { values, field, submit, frame } = useRegistration(basicForm, validateFieldsAndRegisterBasicAccount);
  const { email, password, confirmPassword, firstName, lastName, mobile } = values;
  const isReady =
    Boolean(firstName && lastName && mobile) &&
    !(getEmailError(email) || getPasswordError(password) || getConfirmationError(confirmPassword, password));

  const register = () => {
    // The law in China asks for consent. A form with faults only shows them.
    if (isReady && appVersion.includes('-cn')) agreement.current?.open();
    else void submit();
  };

  return (
    <Screen
      {...frame}
      title={labels.register}
      onSubmit={register}
      action={<Button title={labels.register} onPress={register} canRepeat />}
    >
      <EmailInput {...field('email')} label={labels.email} isRequired maxLength={100} />
      <LabelledInput
        {...field('mobile')}
        label={labels.mobile}
        isRequired
        maxLength={20}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      <PersonFields field={field} />
      <ReferralCodeField {...field('referralCode')} />
      <AgreementModal ref={agreement} onAccept={submit} />
    </Screen>
  );
}
