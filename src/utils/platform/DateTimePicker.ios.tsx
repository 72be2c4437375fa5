import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import DateTimeWheel from '@react-native-community/datetimepicker';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, fontSize, INPUT, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { getLanguage } from '@/i18n/language';
import { addWindow } from '@/utils/openWindows';
import { day } from '@/utils/time/day';
import { getStart, toDialog, type DateTimePickerProps } from './dateTimeTypes';
import { Window } from './Window';

/** Its content opens a sheet with the phone's wheel. */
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
  const [isOpen, setOpen] = useState(false);
  const [draft, setDraft] = useState(() => new Date());
  const { bottom } = useSafeAreaInsets();

  const open = () => {
    Keyboard.dismiss();
    setDraft(toDialog(mode, getStart({ value, minimum, maximum })));
    setOpen(true);
  };
  const close = (chosen?: Date) => {
    setOpen(false);
    if (chosen) onChange(chosen);
    onClose?.();
  };
  const yieldWay = useEffectEvent(() => close());
  useEffect(() => (isOpen ? addWindow(() => yieldWay()) : undefined), [isOpen]);

  return (
    <>
      <Pressable role="button" aria-label={label} disabled={isDisabled} onPress={open}>
        {children}
      </Pressable>
      {isOpen ? (
        <Window transparent animationType="slide" onRequestClose={() => close()}>
          <Pressable aria-hidden style={styles.outside} onPress={() => close()} />
          <View style={[styles.sheet, { paddingBottom: bottom }]}>
            <View style={styles.bar}>
              <Pressable role="button" style={styles.button} onPress={() => close()}>
                <Text maxFontSizeMultiplier={1.2} style={styles.cancel}>
                  {labels.cancel}
                </Text>
              </Pressable>
              {mode === 'date' ? (
                <Text maxFontSizeMultiplier={1.2} style={styles.weekday}>
                  {day(draft).format('dddd')}
                </Text>
              ) : null}
              <Pressable role="button" style={styles.button} onPress={() => close(draft)}>
                <Text maxFontSizeMultiplier={1.2} style={styles.confirm}>
                  {labels.confirm}
                </Text>
              </Pressable>
            </View>
            <DateTimeWheel
              value={draft}
              mode={mode}
              display="spinner"
              themeVariant="light"
              locale={getLanguage()}
              minimumDate={minimum && toDialog(mode, minimum)}
              maximumDate={maximum && toDialog(mode, maximum)}
              minuteInterval={minuteInterval}
              onValueChange={(_, chosen) => setDraft(chosen)}
            />
          </View>
        </Window>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  outside: { flex: 1 },
  sheet: {
    backgroundColor: COLOR.WHITE,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
    boxShadow: '0 0 24px rgba(0, 0, 0, 0.25)',
  },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  button: { minHeight: TOUCH_SIZE, justifyContent: 'center', paddingHorizontal: space.m },
  cancel: { fontSize: fontSize.body, color: COLOR.QUIET_TEXT },
  weekday: { fontSize: fontSize.body, fontWeight: '600', color: COLOR.BLACK },
  confirm: { fontSize: fontSize.body, fontWeight: '600', color: INPUT.EDIT_BLUE },
});
