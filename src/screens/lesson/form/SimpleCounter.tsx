import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR, INPUT, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { labelled } from '@/utils/punctuation';

export type SimpleCounterProps = {
  /** Names what is counted, for screen readers. */
  label: string;
  value: number;
  min: number;
  max: number;
  /** Numbers that a press on the present one offers. */
  options?: readonly number[] | null;
  onChange: (value: number) => void;
  /** Less than `min` can be pressed, and this says why it can't be had. */
  onTooLow?: () => void;
};

/** A whole number between two buttons that change it by one. With `options` it also opens a menu. */
export function SimpleCounter({ label, value, min, max, options, onChange, onTooLow }: SimpleCounterProps) {
  const menu = useRef<Opening>(null);
  const choose = (next: number) => (next < min && onTooLow ? onTooLow() : onChange(next));
  const canPress = (lower: number) => lower >= min || Boolean(onTooLow);
  const step = (by: 1 | -1) => {
    const next = value + by;
    const isAllowed = by > 0 ? next <= max : canPress(next);
    return (
      <Touchable
        aria-label={labelled(label, by > 0 ? labels.increase : labels.decrease)}
        disabled={!isAllowed}
        onPress={() => choose(next)}
        style={styles.button}
      >
        <Icon
          name={by > 0 ? 'add-circle-outline' : 'remove-circle-outline'}
          size={32}
          color={isAllowed ? INPUT.EDIT_BLUE : COLOR.SYSTEM_MID_GRAY}
        />
      </Touchable>
    );
  };
  const choices = (options ?? [])
    .filter(option => option <= max && canPress(option))
    .map(option => ({ key: option, label: String(option) }));
  const number = (
    <Text kind="strong" accessibilityLiveRegion="polite" style={styles.value}>
      {value}
    </Text>
  );
  return (
    <View style={styles.row}>
      {step(-1)}
      {choices.length ? (
        <>
          <Touchable
            aria-label={labelled(label, value)}
            aria-haspopup="dialog"
            onPress={() => menu.current?.open()}
            style={styles.choice}
          >
            {number}
            <Icon name="arrow-drop-down" size={20} color={COLOR.QUIET_TEXT} />
          </Touchable>
          <OptionSheet
            ref={menu}
            title={label}
            options={choices}
            selectedKey={value}
            onSelect={({ key }) => choose(key)}
          />
        </>
      ) : (
        number
      )}
      {step(1)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  choice: { flexDirection: 'row', alignItems: 'center', minHeight: TOUCH_SIZE },
  value: { minWidth: TOUCH_SIZE, textAlign: 'center' },
});
