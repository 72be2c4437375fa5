import type { ComponentProps } from 'react';
import { LabelledInput } from '@/components/form/LabelledInput';
import { labels } from '@/i18n/labels';
import { getLanguage } from '@/i18n/language';

type Input = ComponentProps<typeof LabelledInput>;
type NameFieldsProps = {
  field: (name: 'firstName' | 'lastName') => Omit<Input, 'label'>;
  /** The phone may fill in the name of its owner. */
  isOwn?: boolean;
};

/** A name in its two parts, in the order of the app's language. */
export function NameFields({ field, isOwn = false }: NameFieldsProps) {
  const rules = { isRequired: true, maxLength: 64, autoCapitalize: 'words' } as const;
  const parts = [
    <LabelledInput
      key="first"
      {...field('firstName')}
      {...rules}
      label={labels.firstName}
      autoComplete={isOwn ? 'given-name' : undefined}
    />,
    <LabelledInput
      key="last"
      {...field('lastName')}
      {...rules}
      label={labels.lastName}
      autoComplete={isOwn ? 'family-name' : undefined}
    />,
  ];
  return getLanguage() === 'en' ? parts : parts.reverse();
}
