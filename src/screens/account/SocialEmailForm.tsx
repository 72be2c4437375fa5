import { useEffect } from 'react';
import { fieldUpdate, resetField } from '@/actions/account/registration';
import { Button } from '@/components/basics/Button';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isEmail } from '@/utils/form/checks';
import { EmailInput } from './EmailInput';
import { useLoginError } from './useLoginError';

type SocialEmailFormProps = { title: string; reason: string; onSubmit: (email: string) => void };

/** Asks for the e-mail address that a social account has not told. */
export function SocialEmailForm({ title, reason, onSubmit }: SocialEmailFormProps) {
  const dispatch = useAppDispatch();
  const email = useAppSelector(state => state.registration.socialMediaEmail);
  const loginError = useLoginError();
  useEffect(
    () => () => {
      dispatch(resetField());
    },
    [dispatch],
  );

  const submit = () => {
    if (isEmail(email)) onSubmit(email);
  };
  return (
    <Screen isWhite title={title} {...loginError}>
      <EmailInput
        label={labels.email}
        isRequired
        maxLength={100}
        returnKeyType="go"
        value={email}
        onChange={value => dispatch(fieldUpdate({ prop: 'socialMediaEmail', value }))}
        onSubmitEditing={submit}
      />
      <Text kind="note">{reason}</Text>
      <Button title={labels.submit} isDisabled={!isEmail(email)} onPress={submit} />
    </Screen>
  );
}
