import { resetLinkForm, sendResetPasswordLinkEmail } from '@/actions/account/auth';
import { Button } from '@/components/basics/Button';
import { useForm } from '@/components/form/useForm';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { back } from '@/utils/navigation';
import { EmailInput } from './EmailInput';

/** Has a link sent by mail that opens `ResetPasswordTokenScreen`. */
export function ResetPasswordScreen() {
  const { field, submit, frame } = useForm(resetLinkForm, sendResetPasswordLinkEmail, back);
  return (
    <Screen
      {...frame}
      title={labels.resetPassword}
      action={<Button title={labels.sendPasswordResetLink} onPress={submit} canRepeat />}
    >
      <EmailInput {...field('email')} label={labels.email} maxLength={100} />
    </Screen>
  );
}
