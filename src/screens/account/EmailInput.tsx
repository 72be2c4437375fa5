import type { ComponentProps } from 'react';
import { LabelledInput } from '@/components/form/LabelledInput';

type EmailInputProps = ComponentProps<typeof LabelledInput> & { onChange: (email: string) => void };

/** The field for an e-mail address. The blank that keyboards add after a suggestion is dropped. */
export const EmailInput = ({ onChange, ...rest }: EmailInputProps) => (
  <LabelledInput keyboardType="email-address" autoComplete="email" {...rest} onChange={text => onChange(text.trim())} />
);
