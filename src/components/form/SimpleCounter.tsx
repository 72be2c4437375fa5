import { StyleSheet, View } from 'react-native';
import { COLOR, INPUT, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { labelled } from '@/utils/words';

type SimpleCounterProps = {
  /** Names what is counted, for screen readers. */
  label: string;
  value: number;
  min: number;
  max: number;
  onChange: (value: number) => void;
};

/** A whole number between two buttons that change it by one. */
export function SimpleCounter({ label, value, min, max, onChange }: SimpleCounterProps) {
  const step = (by: 1 | -1) => {
    const next = value + by;
    const isAllowed = by > 0 ? next <= max : next >= min;
    return (
      <Touchable
        aria-label={labelled(label, by > 0 ? labels.increase : labels.decrease)}
        disabled={!isAllowed}
        onPress={() => onChange(next)}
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
  return (
    <View style={styles.row}>
      {step(-1)}
      <Text kind="strong" aria-live="polite" style={styles.value}>
        {value}
      </Text>
      {step(1)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  button: { width: TOUCH_SIZE, height: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  value: { minWidth: TOUCH_SIZE, textAlign: 'center' },
});
