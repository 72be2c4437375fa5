import { useEffect, type ReactNode } from 'react';
import { AccessibilityInfo, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLOR, INPUT, radius, space } from '@/constants/theme';
import { Text } from '@/components/basics/Text';
import { useFault } from './useFaults';

export type LabelledFieldProps = {
  label?: string;
  isRequired?: boolean;
  /** A rule to know before it is broken, shown below the control until there is an error. */
  hint?: string;
  /** What is wrong with the value, shown and read out below the control. */
  error?: string;
  style?: StyleProp<ViewStyle>;
};

/** The frame of every field of a form: label, control, error. */
export function LabelledField({
  label,
  isRequired = false,
  isQuiet = false,
  hint,
  error,
  style,
  children,
}: LabelledFieldProps & { isQuiet?: boolean; children?: ReactNode }) {
  // Browsers read out what has the role of an alert, phones don't.
  useEffect(() => {
    if (error) AccessibilityInfo.announceForAccessibility(error);
  }, [error]);
  const frame = useFault(error);
  return (
    <View ref={frame} style={[styles.field, style]}>
      {label ? (
        <Text kind={isQuiet ? 'note' : 'small'} style={!isQuiet && styles.label}>
          {label}
          {isRequired ? (
            <Text kind="small" style={styles.mark}>
              {' '}
              *
            </Text>
          ) : null}
        </Text>
      ) : null}
      {children}
      {error ? (
        <Text kind="error" role="alert">
          {error}
        </Text>
      ) : hint ? (
        <Text kind="note">{hint}</Text>
      ) : null}
    </View>
  );
}

/** The look of a control that holds a value. */
export const controlStyles = StyleSheet.create({
  control: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: INPUT.HEIGHT,
    paddingHorizontal: space.m - 4,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_GRAY,
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
  },
  focused: { borderColor: INPUT.EDIT_BLUE, boxShadow: `0 0 0 1px ${INPUT.EDIT_BLUE}` },
  wrong: { borderColor: COLOR.ERROR_TEXT },
});

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch', gap: space.xs + 2 },
  label: { fontWeight: '500' },
  mark: { color: COLOR.QUIET_TEXT },
});
