import { StyleSheet } from 'react-native';
import { COLOR } from '@/constants/theme';
import { Icon } from './Icon';
import { controlStyles } from './LabelledField';
import { Text } from './Text';
import { Touchable, type TouchableProps } from './Touchable';

type PickerControlProps = Omit<TouchableProps, 'style' | 'children'> & {
  /** Of the field, for screen readers. */
  label?: string;
  text?: string;
  /** Shown while there is no text. */
  placeholder?: string;
  hasError?: boolean;
};

/** The control of a field whose value is chosen from a list. */
export function PickerControl({ label, text, placeholder = '', hasError = false, ...touchable }: PickerControlProps) {
  return (
    <Touchable aria-label={[label, text ?? placeholder].filter(Boolean).join(', ')} {...touchable} style={[controlStyles.control, hasError && controlStyles.wrong]}>
      <Text style={[styles.text, text === undefined && styles.placeholder]}>{text ?? placeholder}</Text>
      <Icon name="arrow-drop-down" color={COLOR.QUIET_TEXT} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1 },
  placeholder: { color: COLOR.QUIET_TEXT },
});
