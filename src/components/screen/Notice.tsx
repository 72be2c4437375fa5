import { StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { EmptyPicture } from '@/img/EmptyPicture';
import { Button } from '@/components/basics/Button';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';

type NoticeProps = { icon?: IconName; text: string; action?: string; onPress?: () => void };

/** Stands where content would: nothing there yet, or not loaded, and what can be done about it. */
export function Notice({ icon, text, action, onPress }: NoticeProps) {
  return (
    <View aria-live="polite" style={styles.notice}>
      {icon ? <Icon name={icon} size={40} color={COLOR.SYSTEM_GRAY} /> : <EmptyPicture />}
      <Text style={styles.text}>{text}</Text>
      {action ? <Button kind="outline" title={action} onPress={onPress} canRepeat /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: space.m, padding: space.l },
  text: { textAlign: 'center', color: COLOR.QUIET_TEXT },
});
