import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Task } from '@/actions/results';
import { Button } from '@/components/basics/Button';
import { useTask } from '@/components/form/useTask';
import { Screen } from '@/components/screen/Screen';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { DismissKeyboardButton } from './DismissKeyboardButton';

type PartEditorProps = {
  title?: string;
  hasChanges: boolean;
  canSave?: boolean;
  /** Gives nothing when there is something to mend. */
  save: () => Task | undefined;
  /** For fields whose return key makes new lines. */
  canHideKeyboard?: boolean;
  children: ReactNode;
};

/** Edits one part of the own profile. It closes once that is saved. */
export function PartEditor({ title, hasChanges, canSave = true, canHideKeyboard, save, children }: PartEditorProps) {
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
      isEdit
      onSubmit={submit}
      action={
        <View style={styles.action}>
          <Button title={labels.save} isDisabled={!canSave} onPress={submit} canRepeat style={styles.save} />
          {canHideKeyboard ? <DismissKeyboardButton /> : null}
        </View>
      }
    >
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  save: { flex: 1 },
});
