import { useRef } from 'react';
import { validateFieldsAndRegisterBasicAccount } from '@/actions/account/registration';
import { AgreementModal } from '@/components/account/AgreementModal';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Screen } from '@/components/screen/Screen';
import { useFieldOrder } from '@/components/form/useFieldOrder';
import type { Opening } from '@/components/window/useOpening';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { getConfirmationError, getEmailError, getPasswordError } from '@/utils/form/fieldErrors';
import { appVersion } from '@/utils/platform/device';
import { EmailInput } from './EmailInput';
import { ReferralCodeField } from './ReferralCodeField';
import { useRegistration } from './useRegistration';

/** Makes a basic account. Whether it becomes a student's or a teacher's is settled later. */
export function QuickRegisterScreen() {
  const agreement = useRef<Opening>(null);
  const { form, unchecked, field, submit, frame } = useRegistration(validateFieldsAndRegisterBasicAccount);
  const { email, password, confirmPassword, firstName, lastName, mobile } = form;
  const isReady =
    Boolean(firstName && lastName && mobile) &&
    !(getEmailError(email) || getPasswordError(password) || getConfirmationError(confirmPassword, password));

  const register = () => {
    if (!isReady) return;
    // The law in China asks for consent.
    if (appVersion.includes('-cn')) agreement.current?.open();
    else void submit();
  };
  const order = useFieldOrder(6, register);

  return (
    <Screen isWhite title={labels.register} {...frame}>
      <EmailInput {...field('email')} {...order(1)} label={labels.email} isRequired maxLength={100} />
      <LabelledInput
        {...field('mobile')}
        {...order(2)}
        label={labels.mobile}
        isRequired
        maxLength={20}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      <LabelledInput
        {...field('password')}
        {...order(3)}
        label={labels.password}
        hint={messages.passwordMustBeAtLeast8Chars}
        isRequired
        isSecret
        autoComplete="new-password"
      />
      <LabelledInput
        {...field('confirmPassword')}
        {...order(4)}
        label={labels.confirmPassword}
        isRequired
        isSecret
        autoComplete="new-password"
      />
      <LabelledInput
        {...field('firstName')}
        {...order(5)}
        label={labels.firstName}
        isRequired
        maxLength={64}
        autoCapitalize="words"
        autoComplete="given-name"
      />
      <LabelledInput
        {...field('lastName')}
        {...order(6)}
        label={labels.lastName}
        isRequired
        maxLength={64}
        autoCapitalize="words"
        autoComplete="family-name"
      />
      <ReferralCodeField {...unchecked('referralCode')} />
      <Button title={labels.register} isDisabled={!isReady} onPress={register} />
      <AgreementModal ref={agreement} onAccept={submit} />
    </Screen>
  );
}
