import { useState } from 'react';
import { updatePassword } from '@/actions/account/changePassword';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Screen } from '@/components/screen/Screen';
import { useTask } from '@/components/form/useTask';
import { MIN_PASSWORD_LENGTH } from '@/constants/values';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppSelector } from '@/store';
import { back } from '@/utils/navigation';
import { alert } from '@/utils/platform/alert';

/** Changes the password, or sets the first one of an account that came from a social sign-in. */
export function ChangePasswordScreen() {
  const noPassword = useAppSelector(state => state.user.user.noPassword);
  // The account has one as soon as it is saved; the form stays as it is until the screen closes.
  const [isFirst] = useState(noPassword);
  const [passwords, setPasswords] = useState({ oldPassword: '', newPassword: '', newPasswordConfirm: '' });
  const { oldPassword, newPassword, newPasswordConfirm } = passwords;
  const { run, frame } = useTask(back);
  // An old password may be shorter than today's rule asks.
  const isComplete =
    (isFirst || oldPassword !== '') &&
    newPassword.length >= MIN_PASSWORD_LENGTH &&
    newPasswordConfirm.length >= MIN_PASSWORD_LENGTH;

  const save = () => {
    if (!isComplete) return;
    if (newPassword === newPasswordConfirm) void run(updatePassword(passwords));
    else alert('', messages.passwordDontMatch);
  };
  const field = (prop: keyof typeof passwords) => ({
    value: passwords[prop],
    onChange: (value: string) => setPasswords({ ...passwords, [prop]: value }),
    isSecret: true,
    canClear: true,
    maxLength: 255,
  });

  return (
    <Screen
      {...frame}
      onSubmit={save}
      title={labels.changePassword}
      action={<Button title={labels.save} onPress={save} isDisabled={!isComplete} canRepeat />}
    >
      {isFirst ? null : (
        <LabelledInput {...field('oldPassword')} label={labels.oldPassword} autoComplete="current-password" />
      )}
      <LabelledInput
        {...field('newPassword')}
        label={labels.newPassword}
        hint={messages.passwordMustBeAtLeast8Chars}
        autoComplete="new-password"
      />
      <LabelledInput {...field('newPasswordConfirm')} label={labels.confirmNewPassword} autoComplete="new-password" />
    </Screen>
  );
}
