import type { ReactNode } from 'react';
import { day } from '@/utils/time/day';
import { DateTimePicker } from '@/utils/platform/DateTimePicker';

type DatePickerProps = {
  /** Names the picker for screen readers. */
  label: string;
  value?: Date | null;
  /** The first day that can be chosen. */
  minDate?: Date;
  maxDate?: Date;
  /** Reports the last instant of the day, not the first. */
  isEnd?: boolean;
  onChange: (date: Date) => void;
  /** What the person sees and touches. */
  children: ReactNode;
};

/** Its content asks for a day. */
export function DatePicker({ label, value, minDate, maxDate, isEnd = false, onChange, children }: DatePickerProps) {
  return (
    <DateTimePicker
      mode="date"
      label={label}
      value={value}
      minimum={minDate}
      maximum={maxDate}
      onChange={chosen => onChange((isEnd ? day(chosen).endOf('day') : day(chosen).startOf('day')).toDate())}
    >
      {children}
    </DateTimePicker>
  );
}
