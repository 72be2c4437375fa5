import { useEffect, useRef, type ReactNode } from 'react';
import { labels } from '@/i18n/labels';
import { alert } from '@/utils/platform/alert';
import { DateTimePicker } from '@/utils/platform/DateTimePicker';
import type { DateTimePickerProps } from '@/utils/platform/dateTimeTypes';
import { atTimeOf, keepToEarliest } from '@/utils/time/timeChoices';

type TimePickerProps = {
  /** Names the picker for screen readers. */
  label: string;
  value?: Date | null;
  /** The earliest time of day; it takes the place of an earlier choice. */
  minTime?: Date | null;
  minuteInterval?: DateTimePickerProps['minuteInterval'];
  /** Says why an earlier choice was replaced. */
  tooEarlyMessage?: string;
  onChange: (time: Date) => void;
  /** What the person sees and touches. */
  children: ReactNode;
};

/** Its content asks for a time of day. */
export function TimePicker({
  label,
  value,
  minTime,
  minuteInterval,
  tooEarlyMessage,
  onChange,
  children,
}: TimePickerProps) {
  // Who types a time passes by earlier ones, so these are judged only once the picker is closed.
  const picked = useRef<Date>(null);
  const take = (time: Date) => {
    picked.current = keepToEarliest(time);
    onChange(picked.current);
  };
  // The form may have put it right before that.
  useEffect(() => {
    if (value?.getTime() !== picked.current?.getTime()) picked.current = null;
  }, [value]);
  const finish = () => {
    const time = picked.current && keepToEarliest(picked.current, minTime);
    if (time && time > picked.current!) {
      if (tooEarlyMessage) alert(labels.invalidTime, tooEarlyMessage);
      onChange(time);
    }
    picked.current = null;
  };

  return (
    <DateTimePicker
      mode="time"
      label={label}
      value={value}
      minimum={minTime ? atTimeOf(value ?? minTime, minTime) : undefined}
      minuteInterval={minuteInterval}
      onChange={take}
      onClose={finish}
    >
      {children}
    </DateTimePicker>
  );
}
