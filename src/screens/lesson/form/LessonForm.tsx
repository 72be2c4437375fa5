import type { ReactNode } from 'react';
import { Button } from '@/components/basics/Button';
import { Text } from '@/components/basics/Text';
import { FeeFields } from '@/components/lesson/FeeFields';
import type { LessonFormState } from '@/components/lesson/useLessonForm';
import { Screen } from '@/components/screen/Screen';
import { messages } from '@/i18n/messages';
import { TimeFields } from './TimeFields';

type LessonFormProps = {
  /** Of the screen and of its button. */
  title: string;
  form: LessonFormState;
  /** The children of the form have changed. */
  hasChanges?: boolean;
  /** Whom it is for, and what else can be done with it. */
  children: ReactNode;
};

/** The form by which a teacher offers lessons and meets. */
export const LessonForm = ({ title, form, hasChanges = false, children }: LessonFormProps) => (
  <Screen
    {...form.frame}
    title={title}
    hasChanges={form.hasChanges || hasChanges}
    action={<Button title={title} onPress={form.submit} />}
  >
    <FeeFields {...form} />
    <TimeFields {...form} />
    <Text kind="note">{messages.lessonFeeDpositedWhenLessonComplete}</Text>
    {children}
  </Screen>
);
