import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { getLocalDateOnlyForCalendar } from '@/utils/dates';
import { day } from '@/utils/day';
import { DateTimePicker } from '@/utils/platform/DateTimePicker';
import { Icon } from './Icon';
import { controlStyles, LabelledField, type LabelledFieldProps } from './LabelledField';
import { Text } from './Text';

type DatePickerWithLabelProps = LabelledFieldProps & {
  /** The day as text, "2001-05-12". */
  value?: string | null;
  onChange: (value: string) => void;
  placeholder?: string;
  minDate?: Date;
  maxDate?: Date;
};

/** The field for a day in forms. */
export function DatePickerWithLabel({ value, onChange, placeholder = '', minDate, maxDate, ...frame }: DatePickerWithLabelProps) {
  return (
    <LabelledField {...frame}>
      <DateTimePicker
        mode="date"
        label={[frame.label, value || placeholder].filter(Boolean).join(', ')}
        value={value ? day(value).toDate() : null}
        minimum={minDate}
        maximum={maxDate}
        onChange={chosen => onChange(getLocalDateOnlyForCalendar(chosen))}
      >
        <View style={[controlStyles.control, frame.error ? controlStyles.wrong : null]}>
          <Text style={[styles.text, !value && styles.placeholder]}>{value || placeholder}</Text>
          <Icon name="arrow-drop-down" color={COLOR.QUIET_TEXT} />
        </View>
      </DateTimePicker>
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1 },
  placeholder: { color: COLOR.QUIET_TEXT },
});
