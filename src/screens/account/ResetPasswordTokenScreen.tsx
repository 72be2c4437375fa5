import { useEffect } from 'react';
import {
  enterWithNewPassword,
  newPasswordForm,
  updateResetPasswordTokenState,
  validateAndResetPassword,
} from '@/actions/account/auth';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { useForm } from '@/components/form/useForm';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { gap } from '@/utils/punctuation';
import { EmailInput } from './EmailInput';

/** Opened by the link of a reset mail: takes the new password and signs in. */
export function ResetPasswordTokenScreen({
  route: {
    params: { token },
  },
}: SceneProps<'resetPasswordTokenScreen'>) {
  const dispatch = useAppDispatch();
  const { field, submit, frame } = useForm(newPasswordForm, validateAndResetPassword, () => {
    void dispatch(enterWithNewPassword());
  });
  useEffect(() => {
    dispatch(updateResetPasswordTokenState({ prop: 'token', value: token }));
  }, [dispatch, token]);

  const email = field('email');
  return (
    <Screen
      {...frame}
      title={labels.resetPassword}
      action={<Button title={labels.resetPassword.toUpperCase()} onPress={submit} canRepeat />}
    >
      <EmailInput {...email} label={labels.email} onChange={text => email.onChange(text.toLowerCase())} />
      <LabelledInput
        {...field('password')}
        label={labels.password}
        hint={messages.passwordMustBeAtLeast8Chars + gap() + messages.passwordMustConsistOfBothAlphabeticAndNumericChar}
        isSecret
        autoComplete="new-password"
      />
      <LabelledInput
        {...field('confirmPassword')}
        label={labels.confirmPassword}
        isSecret
        autoComplete="new-password"
      />
    </Screen>
  );
}
