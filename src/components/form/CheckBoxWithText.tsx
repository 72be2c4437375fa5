import type { StyleProp, ViewStyle } from 'react-native';
import { Choice } from './Choice';

type CheckBoxWithTextProps = {
  label: string;
  value?: boolean;
  onChange: (value: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

/** A box of a form. */
export function CheckBoxWithText({ value = false, onChange, ...rest }: CheckBoxWithTextProps) {
  return <Choice kind="checkbox" isChosen={value} onPress={() => onChange(!value)} {...rest} />;
}
