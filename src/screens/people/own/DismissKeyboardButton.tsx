import { Keyboard, StyleSheet } from 'react-native';
import { COLOR, radius } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useKeyboardHeight } from '@/utils/platform/keyboard';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';

/** Closes the keyboard of a field whose return key makes new lines. It shows while that is open. */
export function DismissKeyboardButton() {
  if (!useKeyboardHeight()) return null;
  return (
    <Touchable aria-label={labels.done} onPress={Keyboard.dismiss} style={styles.button}>
      <Icon name="keyboard-hide" color={COLOR.WHITE} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 50,
    height: 50,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.LIGHT_BLACK,
  },
});
