import { Keyboard, Pressable } from 'react-native';
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { getStart, toDialog, type DateTimePickerProps } from './dateTimeTypes';

/** Android's dialog, once it knows a last day, takes none before 1970 unless it is told a first one. */
const FIRST_DAY = new Date(1900, 0, 1);

/** Its content opens the phone's own dialogs: for a date, a time, or one after the other. */
export function DateTimePicker({
  label,
  value,
  mode,
  minimum,
  maximum,
  minuteInterval,
  isDisabled,
  onChange,
  onClose,
  children,
}: DateTimePickerProps) {
  const finish = (chosen: Date) => {
    onChange(chosen);
    onClose?.();
  };
  const askTime = (day: Date) =>
    DateTimePickerAndroid.open({
      value: day,
      mode: 'time',
      minuteInterval,
      onValueChange: (_, time) => finish(time),
      onDismiss: onClose,
    });
  const askDate = (start: Date) =>
    DateTimePickerAndroid.open({
      value: start,
      mode: 'date',
      minimumDate: minimum ?? FIRST_DAY,
      maximumDate: maximum,
      onValueChange: (_, day) => (mode === 'date' ? finish(day) : askTime(day)),
      onDismiss: onClose,
    });
  const open = () => {
    Keyboard.dismiss();
    const start = toDialog(mode, getStart({ value, minimum, maximum }));
    if (mode === 'time') askTime(start);
    else askDate(start);
  };

  return (
    <Pressable role="button" aria-label={label} disabled={isDisabled} onPress={open}>
      {children}
    </Pressable>
  );
}
