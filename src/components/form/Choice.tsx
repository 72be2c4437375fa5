import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR, INPUT, space, TOUCH_SIZE } from '@/constants/theme';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type ChoiceProps = {
  /** `radio`: one of several. `checkbox`: by itself. `person`: a round mark beside a person. */
  kind: keyof typeof marks;
  isChosen: boolean;
  label: string;
  onPress: () => void;
  /** It can't be chosen, and a press tells why. */
  isBarred?: boolean;
  /** Stands before the label. */
  picture?: ReactNode;
  /** Stands in place of the label. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

const marks = {
  radio: ['radio-button-unchecked', 'radio-button-checked'],
  checkbox: ['check-box-outline-blank', 'check-box'],
  person: ['radio-button-unchecked', 'check-circle'],
} as const;

/** A mark that can be set, and what it stands for. */
export function Choice({ kind, isChosen, label, onPress, isBarred = false, picture, children, style }: ChoiceProps) {
  const press = () => {
    // The text field before it is left, and so tells what is wrong with it.
    Keyboard.dismiss();
    onPress();
  };
  return (
    <Touchable
      role={kind === 'radio' ? 'radio' : 'checkbox'}
      aria-checked={isChosen}
      aria-disabled={isBarred}
      aria-label={label}
      onPress={press}
      style={[styles.row, isBarred && styles.barred, style]}
    >
      <Icon
        name={isBarred ? 'block' : marks[kind][isChosen ? 1 : 0]}
        color={isChosen ? INPUT.EDIT_BLUE : COLOR.QUIET_TEXT}
      />
      {children ?? (
        <>
          {picture}
          <View style={styles.text}>
            <Text>{label}</Text>
          </View>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minWidth: TOUCH_SIZE,
    minHeight: TOUCH_SIZE,
    paddingVertical: space.xs,
  },
  barred: { opacity: 0.4 },
  text: { flexShrink: 1 },
});
