import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { space } from '@/constants/theme';
import { labels } from '@/i18n/labels';

type EditorActionsProps = {
  onSave: () => void;
  next: string;
  onNext: () => void;
  /** Something else has to be done first. */
  isLater?: boolean;
};

/** Keeps what is there for later, or goes on. */
export const EditorActions = ({ onSave, next, onNext, isLater = false }: EditorActionsProps) => (
  <View style={styles.buttons}>
    <Button kind="outline" title={labels.save} onPress={onSave} canRepeat />
    <Button kind={isLater ? 'outline' : 'primary'} title={next} onPress={onNext} canRepeat style={styles.next} />
  </View>
);

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.s },
  next: { flex: 1 },
});
