import { useEffect } from 'react';
import {
  resetResetPasswordTokenStates,
  updateResetPasswordTokenState,
  validateAndResetPassword,
  validateResetPasswordTokenField,
} from '@/actions/account/auth';
import { loginUserAndSaveTokenV2 } from '@/actions/account/session';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Screen } from '@/components/screen/Screen';
import { useFieldOrder } from '@/components/form/useFieldOrder';
import { useFields } from '@/components/form/useFields';
import { useTask } from '@/components/form/useTask';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';
import { EmailInput } from './EmailInput';

/** Opened by the link of a reset mail: takes the new password and signs in. */
export function ResetPasswordTokenScreen({
  route: {
    params: { token },
  },
}: SceneProps<'resetPasswordTokenScreen'>) {
  const dispatch = useAppDispatch();
  const authToken = useAppSelector(state => state.auth.passwordResetToken.authToken);
  const { run, frame } = useTask(() => {
    void dispatch(loginUserAndSaveTokenV2(authToken));
  });
  useEffect(() => {
    dispatch(updateResetPasswordTokenState({ prop: 'token', value: token }));
    return () => {
      dispatch(resetResetPasswordTokenStates());
    };
  }, [dispatch, token]);

  const reset = () => run(validateAndResetPassword());
  const order = useFieldOrder(3, reset);
  const value = useFields(state => state.auth.passwordResetToken, updateResetPasswordTokenState);
  const field = (prop: 'email' | 'password' | 'confirmPassword') => ({
    ...value(prop),
    onBlur: () => dispatch(validateResetPasswordTokenField(prop)),
  });

  return (
    <Screen isWhite title={labels.resetPassword} {...frame}>
      <EmailInput
        {...field('email')}
        {...order(1)}
        label={labels.email}
        onChange={email => value('email').onChange(email.toLowerCase())}
      />
      <LabelledInput
        {...field('password')}
        {...order(2)}
        label={labels.password}
        hint={`${messages.passwordMustBeAtLeast8Chars} ${messages.passwordMustConsistOfBothAlphabeticAndNumericChar}`}
        isSecret
        autoComplete="new-password"
      />
      <LabelledInput
        {...field('confirmPassword')}
        {...order(3)}
        label={labels.confirmPassword}
        isSecret
        autoComplete="new-password"
      />
      <Button title={labels.resetPassword.toUpperCase()} onPress={reset} />
    </Screen>
  );
}
