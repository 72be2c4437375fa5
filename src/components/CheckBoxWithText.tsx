import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { Choice } from './Choice';

type CheckBoxWithTextProps = { label: string; value?: boolean; onChange: (value: boolean) => void; style?: StyleProp<ViewStyle> };

/** A box of a form. */
export function CheckBoxWithText({ value = false, onChange, ...rest }: CheckBoxWithTextProps) {
  const change = () => {
    // The text field before it is left, and so tells what is wrong with it.
    Keyboard.dismiss();
    onChange(!value);
  };
  return <Choice kind="checkbox" isChosen={value} onPress={change} {...rest} />;
}
