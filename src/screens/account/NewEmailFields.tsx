import { emailForm } from '@/actions/account/changeEmail';
import { useFields } from '@/components/form/useFields';
import { labels } from '@/i18n/labels';
import { EmailInput } from './EmailInput';

/** Takes a new e-mail address, twice. */
export function NewEmailFields({ label, maxLength }: { label: string; maxLength: number }) {
  const { field } = useFields(emailForm);
  return (
    <>
      <EmailInput {...field('newEmail')} label={label} isRequired maxLength={maxLength} />
      <EmailInput {...field('retypeNewEmail')} label={labels.confirmEmail} isRequired maxLength={maxLength} />
    </>
  );
}
