import { useEffect } from 'react';
import {
  resetResetPasswordStates,
  sendResetPasswordLinkEmail,
  updateResetPasswordStates,
  validateResetFields,
} from '@/actions/account/auth';
import { Button } from '@/components/basics/Button';
import { Screen } from '@/components/screen/Screen';
import { useTask } from '@/components/form/useTask';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { back } from '@/utils/navigation';
import { EmailInput } from './EmailInput';

/** Has a link sent by mail that opens `ResetPasswordTokenScreen`. */
export function ResetPasswordScreen() {
  const dispatch = useAppDispatch();
  const { email, error } = useAppSelector(state => state.auth.passwordReset);
  const { run, frame } = useTask(back);
  useEffect(
    () => () => {
      dispatch(resetResetPasswordStates());
    },
    [dispatch],
  );

  const send = () => run(sendResetPasswordLinkEmail());

  return (
    <Screen isWhite title={labels.resetPassword} {...frame}>
      <EmailInput
        label={labels.email}
        maxLength={100}
        returnKeyType="go"
        value={email}
        error={error}
        onChange={value => dispatch(updateResetPasswordStates({ prop: 'email', value }))}
        onBlur={() => dispatch(validateResetFields())}
        onSubmitEditing={send}
      />
      <Button title={labels.sendPasswordResetLink} onPress={send} />
    </Screen>
  );
}
