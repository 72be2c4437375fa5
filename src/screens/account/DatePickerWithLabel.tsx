import { getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { day } from '@/utils/time/day';
import { DateTimePicker } from '@/utils/platform/DateTimePicker';
import { LabelledField, type LabelledFieldProps } from '@/components/form/LabelledField';
import { PickerValue } from '@/components/form/PickerValue';

type DatePickerWithLabelProps = LabelledFieldProps & {
  /** The day as text, "2001-05-12". */
  value?: string | null;
  onChange: (value: string) => void;
  placeholder?: string;
  minDate?: Date;
  maxDate?: Date;
};

/** The field for a day in forms. */
export function DatePickerWithLabel({
  value,
  onChange,
  placeholder = '',
  minDate,
  maxDate,
  ...frame
}: DatePickerWithLabelProps) {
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
        <PickerValue text={value} placeholder={placeholder} hasError={Boolean(frame.error)} />
      </DateTimePicker>
    </LabelledField>
  );
}
