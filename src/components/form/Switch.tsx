import { Switch as NativeSwitch } from 'react-native';
import { COLOR } from '@/constants/theme';

type SwitchProps = { label: string; value: boolean; onChange: () => void };

/** Turns something on or off at once, without a form. The label is read out; it also stands beside the switch. */
export const Switch = ({ label, value, onChange }: SwitchProps) => (
  <NativeSwitch
    accessibilityLabel={label}
    value={value}
    onValueChange={onChange}
    trackColor={{ false: COLOR.SYSTEM_MID_GRAY, true: COLOR.GREEN }}
    thumbColor={COLOR.WHITE}
    {...inBrowser}
  />
);

const inBrowser = { activeThumbColor: COLOR.WHITE } as object;
