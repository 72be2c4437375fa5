import { Keyboard } from 'react-native';
import { PickerValue, type PickerValueProps } from './PickerValue';
import { Touchable } from '@/components/basics/Touchable';

type PickerControlProps = PickerValueProps & {
  /** Of the field, for screen readers. */ label?: string;
  onPress: () => void;
};

/** The control of a field whose value is chosen elsewhere: in a list, on a wheel, on another screen. */
export function PickerControl({ label, onPress, ...value }: PickerControlProps) {
  const press = () => {
    Keyboard.dismiss();
    onPress();
  };
  return (
    <Touchable
      aria-haspopup="dialog"
      aria-label={[label, value.text || value.placeholder].filter(Boolean).join(', ')}
      onPress={press}
    >
      <PickerValue {...value} />
    </Touchable>
  );
}
