import { labels } from '@/i18n/labels';
import { fillIn } from '@/i18n/table';
import { getDurationChoices, type DurationRange } from '@/utils/time/timeChoices';
import { useNow } from '@/utils/useNow';
import { ModalSelector, type ModalSelectorProps } from './ModalSelector';

type DurationOption = { key: number; label: string };

type CustomDurationModalPickerProps = DurationRange &
  Pick<ModalSelectorProps<number, DurationOption>, 'label' | 'onOptionsChanged' | 'children'> & {
    onChange: (minutes: number) => void;
  };

/** Its content offers the durations that fit between a start and an end. No screen shows it: `DurationField` has those of lessons. */
export function CustomDurationModalPicker({
  startTime,
  maxTime,
  minuteInterval,
  minDuration,
  onChange,
  ...selector
}: CustomDurationModalPickerProps) {
  const options = getDurationChoices({ startTime, maxTime, minuteInterval, minDuration }, useNow()).map(minutes => ({
    key: minutes,
    label: fillIn(labels.nMinutes, minutes),
  }));
  return <ModalSelector {...selector} options={options} onSelect={({ key }) => onChange(key)} />;
}
