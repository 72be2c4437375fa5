import type { profileForm } from '@/actions/account/user';
import type { useFields } from '@/components/form/useFields';

/** The fields of a profile: a user edits the own one, a teacher also those of students. */
export type ProfileFields = Pick<
  ReturnType<typeof useFields<ReturnType<typeof profileForm.values>, ReturnType<typeof profileForm.errors>>>,
  'values' | 'change' | 'field' | 'choice'
>;
