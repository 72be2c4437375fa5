import { useEffect } from 'react';
import { fieldUpdate, resetField, tryLinkFBAccountWithCrendentials } from '@/actions/account/registration';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { useTask } from '@/components/form/useTask';
import { Screen } from '@/components/screen/Screen';
import { Text } from '@/components/basics/Text';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { isEmptyOrWhiteSpace } from '@/utils/form/checks';
import type { SceneProps } from '@/utils/navigation';

/** The typed address has an account: its password proves whose it is, and Facebook then signs in to it. */
export function SocialMediaPasswordScreen({
  route: {
    params: { email },
  },
}: SceneProps<'socialMediaPasswordScreen'>) {
  const dispatch = useAppDispatch();
  const password = useAppSelector(state => state.registration.passwordOnVMXForSocialMediaLogIn);
  const { run, frame } = useTask();
  useEffect(
    () => () => {
      dispatch(resetField());
    },
    [dispatch],
  );

  const isBlank = isEmptyOrWhiteSpace(password);
  const login = () => {
    if (!isBlank) void run(tryLinkFBAccountWithCrendentials({ email, password }));
  };
  return (
    <Screen
      {...frame}
      title={labels.linkYourFbAccount}
      onSubmit={login}
      action={<Button title={labels.login} isDisabled={isBlank} onPress={login} canRepeat />}
    >
      <TextDisplayWithLabel label={labels.email} value={email} />
      <LabelledInput
        label={labels.password}
        isRequired
        isSecret
        autoComplete="current-password"
        value={password}
        onChange={value => dispatch(fieldUpdate({ prop: 'passwordOnVMXForSocialMediaLogIn', value }))}
      />
      <Text kind="note">{messages.linkFbAccountMessage}</Text>
    </Screen>
  );
}
