import { emailForm, validateFieldsAndChangeEmail } from '@/actions/account/changeEmail';
import { Button } from '@/components/basics/Button';
import { LabelledInput } from '@/components/form/LabelledInput';
import { Screen } from '@/components/screen/Screen';
import { TextDisplayWithLabel } from '@/components/basics/TextDisplayWithLabel';
import { useForm } from '@/components/form/useForm';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import { checkEmail } from '@/utils/form/checks';
import { back } from '@/utils/navigation';
import { NewEmailFields } from './NewEmailFields';

/** Changes the address that the account is known by. Opened by the profile editor. */
export function EditEmailScreen() {
  const email = useAppSelector(state => state.user.user.email);
  const isProfileChanged = useAppSelector(state => state.user.hasUserChanged);
  const { field, submit, frame } = useForm(emailForm, validateFieldsAndChangeEmail, () => {
    back();
    // The editor below has done its part too, unless there is something left to save.
    if (!isProfileChanged) back();
  });

  return (
    <Screen {...frame} title={labels.changeEmail} action={<Button title={labels.confirm} onPress={submit} canRepeat />}>
      <TextDisplayWithLabel label={labels.currentEmail} value={checkEmail(email)} />
      <NewEmailFields label={labels.newEmail} maxLength={100} />
      <LabelledInput
        {...field('password')}
        label={labels.password}
        isRequired
        isSecret
        autoComplete="current-password"
      />
    </Screen>
  );
}
