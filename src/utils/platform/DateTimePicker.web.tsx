import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import dayjs from 'dayjs';
import { INPUT, radius } from '@/constants/theme';
import { getStart, type DateTimePickerProps } from './dateTimeTypes';

const kinds = {
  date: { type: 'date', format: 'YYYY-MM-DD' },
  time: { type: 'time', format: 'HH:mm' },
  datetime: { type: 'datetime-local', format: 'YYYY-MM-DDTHH:mm' },
};

/** The browser's own field lies unseen over the content: a touch opens its picker, and it can be typed into. */
export function DateTimePicker({
  label,
  value,
  mode,
  minimum,
  maximum,
  minuteInterval = 1,
  isDisabled,
  onChange,
  onClose,
  children,
}: DateTimePickerProps) {
  const { type, format } = kinds[mode];
  const [typed, setTyped] = useState<string | null>(null);
  const [hasFocus, setFocus] = useState(false);
  const toText = (date?: Date | null) => (date ? dayjs(date).format(format) : '');
  // The browser counts its steps from the minimum.
  const first =
    minimum && mode !== 'date'
      ? new Date(Math.ceil(minimum.getTime() / (minuteInterval * 60_000)) * minuteInterval * 60_000)
      : minimum;

  const take = ({ value: text, validity }: HTMLInputElement) => {
    setTyped(text);
    const chosen = dayjs(
      mode === 'time' ? `${dayjs(getStart({ value, minimum, maximum })).format('YYYY-MM-DD')}T${text}` : text,
    );
    // As on phones, a time before the minimum is for the owner to judge.
    const isAllowed = validity.valid || (mode === 'time' && validity.rangeUnderflow && !validity.stepMismatch);
    // While a year is being typed it is a valid one of the first centuries.
    if (text && isAllowed && chosen.year() >= 1000) onChange(chosen.toDate());
  };

  return (
    <View style={hasFocus && styles.focused}>
      {children}
      <input
        type={type}
        aria-label={label}
        disabled={isDisabled}
        value={typed ?? toText(value)}
        min={toText(first)}
        max={toText(maximum)}
        step={mode === 'date' ? undefined : minuteInterval * 60}
        style={field}
        onClick={event => event.currentTarget.showPicker?.()}
        onChange={event => take(event.currentTarget)}
        onFocus={() => setFocus(true)}
        onBlur={() => {
          setTyped(null);
          setFocus(false);
          onClose?.();
        }}
      />
    </View>
  );
}

const field = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  opacity: 0,
  cursor: 'pointer',
  fontSize: 16,
} as const;

const styles = StyleSheet.create({
  focused: { borderRadius: radius.m, outlineWidth: 2, outlineStyle: 'solid', outlineColor: INPUT.EDIT_BLUE },
});
