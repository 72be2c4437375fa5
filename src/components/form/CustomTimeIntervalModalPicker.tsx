import { formateShortTime } from '@/utils/time/dates';
import { getTimeChoices, type TimeRange } from '@/utils/time/timeChoices';
import { useNow } from '@/utils/useNow';
import { ModalSelector, type ModalSelectorProps } from './ModalSelector';

type TimeOption = { key: number; label: string };

type CustomTimeIntervalModalPickerProps = TimeRange &
  Pick<ModalSelectorProps<number, TimeOption>, 'label' | 'onOptionsChanged' | 'children'> & {
    value?: Date | null;
    onChange: (time: Date) => void;
  };

/** Its content offers the times of a range in even steps. No screen shows it: `TimePicker` chooses the times of lessons. */
export function CustomTimeIntervalModalPicker({
  minTime,
  maxTime,
  minuteInterval,
  isBooking,
  value,
  onChange,
  ...selector
}: CustomTimeIntervalModalPickerProps) {
  const options = getTimeChoices({ minTime, maxTime, minuteInterval, isBooking }, useNow()).map(time => ({
    key: time.getTime(),
    label: formateShortTime(time),
  }));
  return (
    <ModalSelector
      {...selector}
      options={options}
      selectedKey={value?.getTime()}
      onSelect={({ key }) => onChange(new Date(key))}
    />
  );
}
