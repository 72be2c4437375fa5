import type { ReactNode } from 'react';
import type { Task } from '@/actions/results';
import { Button } from '@/components/basics/Button';
import { useTask } from '@/components/form/useTask';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';

type PartEditorProps = {
  title: string;
  hasChanges: boolean;
  canSave?: boolean;
  /** Gives nothing when there is something to mend. */
  save: () => Task | undefined;
  children: ReactNode;
};

/** Edits one part of the own profile. It closes once that is saved. */
export function PartEditor({ title, hasChanges, canSave = true, save, children }: PartEditorProps) {
  const { run, frame } = useTask();
  const submit = () => {
    const task = canSave ? save() : undefined;
    if (task) void run(task);
  };
  return (
    <Screen
      {...frame}
      title={title}
      hasChanges={hasChanges}
      onSubmit={submit}
      action={<Button title={labels.save} isDisabled={!canSave} onPress={submit} canRepeat />}
    >
      {children}
    </Screen>
  );
}
