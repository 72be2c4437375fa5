import { updateEditEmailField, validateEditEmailFields, type EmailField } from '@/actions/account/changeEmail';
import { useFields } from '@/components/form/useFields';
import { labels } from '@/i18n/labels';
import { useAppDispatch, useAppSelector } from '@/store';
import { EmailInput } from './EmailInput';

/** Takes a new e-mail address, twice. */
export function NewEmailFields({ label, maxLength }: { label: string; maxLength: number }) {
  const dispatch = useAppDispatch();
  const isRepeated = useAppSelector(state => state.user.editEmailFields.retypeNewEmail !== '');
  const field = useFields(state => state.user.editEmailFields, updateEditEmailField);
  const check = (prop: EmailField) => {
    void dispatch(validateEditEmailFields(prop));
  };
  const checkBoth = () => {
    check('newEmail');
    if (isRepeated) check('retypeNewEmail');
  };

  return (
    <>
      <EmailInput {...field('newEmail')} onBlur={checkBoth} label={label} isRequired maxLength={maxLength} />
      <EmailInput
        {...field('retypeNewEmail')}
        onBlur={() => check('retypeNewEmail')}
        label={labels.confirmEmail}
        isRequired
        maxLength={maxLength}
      />
    </>
  );
}
