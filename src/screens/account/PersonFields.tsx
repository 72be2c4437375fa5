import { LabelledInput } from '@/components/form/LabelledInput';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { NameFields } from './NameFields';
import type { useRegistration } from './useRegistration';

/** What every registration asks: a password, twice, and a name. */
export function PersonFields({ field }: Pick<ReturnType<typeof useRegistration>, 'field'>) {
  const secret = { isRequired: true, isSecret: true, autoComplete: 'new-password' } as const;
  return (
    <>
      <LabelledInput
        {...field('password')}
        {...secret}
        label={labels.password}
        hint={messages.passwordMustBeAtLeast8Chars}
      />
      <LabelledInput {...field('confirmPassword')} {...secret} label={labels.confirmPassword} />
      <NameFields field={field} isOwn />
    </>
  );
}
