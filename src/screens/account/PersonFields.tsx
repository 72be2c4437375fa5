import { LabelledInput } from '@/components/form/LabelledInput';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import type { useRegistration } from './useRegistration';

/** What every registration asks: a password, twice, and a name. */
export function PersonFields({ field }: Pick<ReturnType<typeof useRegistration>, 'field'>) {
  const secret = { isRequired: true, isSecret: true, autoComplete: 'new-password' } as const;
  const name = { isRequired: true, maxLength: 64, autoCapitalize: 'words' } as const;
  return (
    <>
      <LabelledInput
        {...field('password')}
        {...secret}
        label={labels.password}
        hint={messages.passwordMustBeAtLeast8Chars}
      />
      <LabelledInput {...field('confirmPassword')} {...secret} label={labels.confirmPassword} />
      <LabelledInput {...field('firstName')} {...name} label={labels.firstName} autoComplete="given-name" />
      <LabelledInput {...field('lastName')} {...name} label={labels.lastName} autoComplete="family-name" />
    </>
  );
}
