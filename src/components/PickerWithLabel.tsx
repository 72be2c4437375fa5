import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { COLOR } from '@/constants/theme';
import { Icon } from './Icon';
import { controlStyles, LabelledField, type LabelledFieldProps } from './LabelledField';
import type { Option } from './OptionRow';
import { OptionSheet } from './OptionSheet';
import { Text } from './Text';
import { Touchable } from './Touchable';
import type { Opening } from './useOpening';

type PickerWithLabelProps<Key, Item extends Option<Key>> = LabelledFieldProps & {
  options: readonly Item[];
  /** The key of the chosen option, compared exactly. */
  value?: Key;
  onChange: (key: Key, option: Item) => void;
  /** Shown while nothing is chosen. */
  placeholder?: string;
  /** For long lists. */
  canSearch?: boolean;
  searchPlaceholder?: string;
};

/** A field that opens a list of options. */
export function PickerWithLabel<Key, Item extends Option<Key>>({ options, value, onChange, placeholder = '', canSearch, searchPlaceholder, ...frame }: PickerWithLabelProps<Key, Item>) {
  const sheet = useRef<Opening>(null);
  // What was just chosen stays in sight until the owner passes another value or other options.
  const [chosen, setChosen] = useState<{ option: Item; value?: Key; options: readonly Item[] }>();
  const selected = chosen && chosen.value === value && chosen.options === options ? chosen.option : options.find(({ key }) => key === value);

  return (
    <LabelledField {...frame}>
      <Touchable
        aria-label={[frame.label, selected?.label ?? placeholder].filter(Boolean).join(', ')}
        aria-haspopup="listbox"
        onPress={() => sheet.current?.open()}
        style={[controlStyles.control, frame.error ? controlStyles.wrong : null]}
      >
        <Text style={[styles.text, !selected && styles.placeholder]}>{selected?.label ?? placeholder}</Text>
        <Icon name="arrow-drop-down" color={COLOR.QUIET_TEXT} />
      </Touchable>
      <OptionSheet
        ref={sheet}
        title={frame.label || placeholder}
        options={options}
        selectedKey={selected?.key}
        canSearch={canSearch}
        searchPlaceholder={searchPlaceholder}
        onSelect={option => {
          setChosen({ option, value, options });
          onChange(option.key, option);
        }}
      />
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  text: { flex: 1 },
  placeholder: { color: COLOR.QUIET_TEXT },
});
