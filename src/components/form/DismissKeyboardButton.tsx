import { Keyboard, StyleSheet } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { useKeyboardHeight } from '@/utils/platform/keyboard';
import { Icon } from '@/components/basics/Icon';
import { Touchable } from '@/components/basics/Touchable';

/** Closes the keyboard over a field whose return key makes new lines; rides above it while it is open. */
export function DismissKeyboardButton() {
  const height = useKeyboardHeight();
  if (!height) return null;
  return (
    <Touchable
      aria-label={labels.done}
      onPress={Keyboard.dismiss}
      style={[styles.button, { bottom: height + space.m }]}
    >
      <Icon name="keyboard-hide" color={COLOR.WHITE} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: space.m,
    width: 50,
    height: 50,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR.LIGHT_BLACK,
  },
});
