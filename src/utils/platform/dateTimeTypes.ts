import type { ReactNode } from 'react';
import { day } from '@/utils/time/day';

export type DateTimePickerProps = {
  /** Names the picker for screen readers. */
  label: string;
  /** Where the picker starts: without it at the minimum, else now. */
  value?: Date | null;
  mode: 'date' | 'time' | 'datetime';
  /** Some phones show earlier times of day all the same. */
  minimum?: Date;
  maximum?: Date;
  minuteInterval?: 1 | 2 | 3 | 4 | 5 | 6 | 10 | 12 | 15 | 20 | 30;
  isDisabled?: boolean;
  onChange: (value: Date) => void;
  /** The picker is closed, with or without a choice. */
  onClose?: () => void;
  /** What the person sees and touches. */
  children: ReactNode;
};

export function getStart({ value, minimum, maximum }: Pick<DateTimePickerProps, 'value' | 'minimum' | 'maximum'>) {
  const start = value ?? minimum ?? new Date();
  if (minimum && start < minimum) return minimum;
  return maximum && start > maximum ? maximum : start;
}

/**
 * A moment as a phone's dialog gets it: a day as its noon. Dialogs know how a time zone was long ago, the JavaScript of
 * phones doesn't, and near midnight that is another day.
 */
export const toDialog = (mode: DateTimePickerProps['mode'], moment: Date) =>
  mode === 'date' ? day(moment).startOf('day').hour(12).toDate() : moment;
