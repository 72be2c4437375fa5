import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { Icon } from '@/components/basics/Icon';
import { controlStyles } from './LabelledField';
import { Text } from '@/components/basics/Text';

export type PickerValueProps = {
  text?: string | number | null;
  /** Shown while there is no text. */
  placeholder?: string;
  hasError?: boolean;
};

/** The look of a value that opens a picker; stands inside what is pressed. */
export function PickerValue({ text, placeholder = '', hasError = false }: PickerValueProps) {
  const isEmpty = text === undefined || text === null || text === '';
  return (
    <View style={[controlStyles.control, hasError && controlStyles.wrong]}>
      <Text style={[styles.text, isEmpty && styles.placeholder]}>{isEmpty ? placeholder : text}</Text>
      <Icon name="arrow-drop-down" color={COLOR.QUIET_TEXT} />
    </View>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1 },
  placeholder: { color: COLOR.QUIET_TEXT },
});
