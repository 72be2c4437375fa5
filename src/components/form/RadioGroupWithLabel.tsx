import { StyleSheet, View } from 'react-native';
import { space } from '@/constants/theme';
import { Choice } from './Choice';
import { LabelledField, type LabelledFieldProps } from './LabelledField';
import type { Option } from '@/components/window/OptionRow';

type RadioGroupWithLabelProps<Key> = LabelledFieldProps & {
  options: readonly Option<Key>[];
  value?: Key;
  onChange: (key: Key) => void;
  /** One below the other, for longer texts. */
  isStacked?: boolean;
};

/** A few options, all in sight. */
export function RadioGroupWithLabel<Key>({
  options,
  value,
  onChange,
  isStacked,
  ...frame
}: RadioGroupWithLabelProps<Key>) {
  return (
    <LabelledField {...frame}>
      <View role="radiogroup" aria-label={frame.label} style={!isStacked && styles.options}>
        {options.map(({ key, label }) => (
          <Choice key={String(key)} kind="radio" label={label} isChosen={key === value} onPress={() => onChange(key)} />
        ))}
      </View>
    </LabelledField>
  );
}

const styles = StyleSheet.create({ options: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l } });
