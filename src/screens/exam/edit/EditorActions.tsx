import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';

type EditorActionsProps = {
  onSave: () => void;
  next: string;
  onNext: () => void;
  /** What comes first; nothing where that is another button. */
  first?: 'save' | 'next' | null;
};

/** Keeps what is there for later, or goes on. */
export const EditorActions = ({ onSave, next, onNext, first = 'next' }: EditorActionsProps) => (
  <View style={styles.buttons}>
    <Button kind={first === 'save' ? 'primary' : 'outline'} title={labels.save} onPress={onSave} canRepeat />
    <Button
      kind={first === 'next' ? 'primary' : 'outline'}
      title={next}
      onPress={onNext}
      canRepeat
      style={styles.next}
    />
  </View>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.s },
  next: { flex: 1 },
});
