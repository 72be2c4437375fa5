import type { ComponentProps } from 'react';
import { LabelledInput } from '@/components/form/LabelledInput';

/** The field for an e-mail address. */
export const EmailInput = (props: ComponentProps<typeof LabelledInput>) => (
  <LabelledInput keyboardType="email-address" autoComplete="email" {...props} />
);
