import { act, fireEvent, screen } from '@testing-library/react';
import { getLocalDateOnlyForCalendar as dayOf } from '@/utils/time/dates';
import { renderInApp } from '@dev/renderInApp';
import { DateTimePicker as OnIPhone } from './DateTimePicker.ios';
import { DateTimePicker as OnAndroid } from './DateTimePicker.tsx';

type Dialog = { value: Date; minimumDate?: Date; onValueChange: (event: object, chosen: Date) => void };

const phone: { dialog?: Dialog } = {};
jest.mock('@react-native-community/datetimepicker', () => {
  const open = (dialog: Dialog) => {
    phone.dialog = dialog;
    return null;
  };
  // Without a first day Android's begins with 1970.
  const openAndroid = (dialog: Dialog) => open({ ...dialog, minimumDate: dialog.minimumDate ?? new Date(0) });
  return { __esModule: true, default: open, DateTimePickerAndroid: { open: openAndroid } };
});

const HOUR = 3_600_000;

test.each([
  ['an iPhone', OnIPhone],
  ['Android', OnAndroid],
])('%s shows and gives the day that is meant, though its dialog knows former time zones better', (_, Picker) => {
  const onChange = jest.fn();
  /** Opens the dialog, whose clock was so far ahead then, and chooses a day. Gives the one that it showed. */
  const choose = (value: Date | null, ahead: number) => {
    const { unmount } = renderInApp(
      <Picker mode="date" label="Born on" value={value} maximum={new Date()} onChange={onChange}>
        {null}
      </Picker>,
    );
    fireEvent.click(screen.getByLabelText('Born on'));
    const shown = new Date(phone.dialog!.value.getTime() + ahead);
    const chosen = new Date(shown).setFullYear(1965, 5, 12) - ahead;
    const first = phone.dialog!.minimumDate?.getTime() ?? -Infinity;
    act(() => phone.dialog!.onValueChange({}, new Date(Math.max(chosen, first))));
    if (Picker === OnIPhone) fireEvent.click(screen.getByText('Confirm'));
    unmount();
    return dayOf(shown);
  };

  for (const ahead of [-HOUR, HOUR]) {
    expect(choose(new Date(1968, 0, 1), ahead)).toBe('1968-01-01');
    // Nothing is chosen yet, late in the evening and soon after midnight.
    for (const hour of [0, 23]) {
      jest.useFakeTimers({ now: new Date(2026, 5, 1, hour, 30) });
      choose(null, ahead);
      jest.useRealTimers();
    }
  }
  expect(onChange.mock.calls.map(([date]) => dayOf(date))).toEqual(Array(6).fill('1965-06-12'));
});
