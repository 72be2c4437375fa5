import { formatDateTime } from '@/utils/time/dates';
import { DateTimePicker } from '@/utils/platform/DateTimePicker';
import type { DateTimePickerProps } from '@/utils/platform/dateTimeTypes';
import { LabelledField, type LabelledFieldProps } from './LabelledField';
import { PickerValue } from './PickerValue';

type DateTimePickerWithLabelProps = LabelledFieldProps &
  Pick<DateTimePickerProps, 'minimum' | 'minuteInterval' | 'onChange'> & { value: Date };

/** The field for a day and a time of day in forms. */
export function DateTimePickerWithLabel({
  value,
  minimum,
  minuteInterval,
  onChange,
  ...frame
}: DateTimePickerWithLabelProps) {
  const text = formatDateTime(value);
  return (
    <LabelledField {...frame}>
      <DateTimePicker
        mode="datetime"
        label={[frame.label, text].filter(Boolean).join(', ')}
        value={value}
        minimum={minimum}
        minuteInterval={minuteInterval}
        onChange={onChange}
      >
        <PickerValue text={text} hasError={Boolean(frame.error)} />
      </DateTimePicker>
    </LabelledField>
  );
}
