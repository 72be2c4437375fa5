import { useEffect } from 'react';
import { fieldUpdate, resetField } from '@/actions/account/registration';
import type { Task } from '@/actions/results';
import { Button } from '@/components/basics/Button';
import { useTask } from '@/components/form/useTask';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { isEmail } from '@/utils/form/checks';
import { back } from '@/utils/navigation';
import { EmailInput } from './EmailInput';

type SocialEmailFormProps = { title: string; reason: string; register: (email: string) => Task };

/** Asks for the e-mail address that a social account has not told. */
export function SocialEmailForm({ title, reason, register }: SocialEmailFormProps) {
  const dispatch = useAppDispatch();
  const email = useAppSelector(state => state.registration.socialMediaEmail);
  // An account that may have been made opens from the login.
  const { run, frame } = useTask(back);
  useEffect(
    () => () => {
      dispatch(resetField());
    },
    [dispatch],
  );

  const submit = () => {
    if (isEmail(email)) void run(register(email));
  };
  return (
    <Screen
      {...frame}
      title={title}
      onSubmit={submit}
      action={<Button title={labels.submit} isDisabled={!isEmail(email)} onPress={submit} canRepeat />}
    >
      <EmailInput
        label={labels.email}
        isRequired
        maxLength={100}
        value={email}
        onChange={value => dispatch(fieldUpdate({ prop: 'socialMediaEmail', value }))}
      />
      <Text kind="note">{reason}</Text>
    </Screen>
  );
}
