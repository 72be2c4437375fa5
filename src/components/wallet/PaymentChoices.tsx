import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';
import { PaymentMark, type PaymentMarkName } from '@/img/PaymentMark';
import { Choice } from '@/components/form/Choice';
import { Text } from '@/components/basics/Text';

type PaymentChoicesProps<Key> = {
  label: string;
  options: readonly { key: Key; label: string; marks: readonly PaymentMarkName[] }[];
  value?: Key | null;
  onChange: (key: Key) => void;
};

/** Ways to pay or to be paid, of which one is chosen. */
export function PaymentChoices<Key extends string | number>({
  label,
  options,
  value,
  onChange,
}: PaymentChoicesProps<Key>) {
  return (
    <View role="radiogroup" aria-label={label} style={styles.list}>
      {options.map(({ key, label, marks }) => (
        <Choice
          key={key}
          kind="radio"
          label={label}
          isChosen={key === value}
          onPress={() => onChange(key)}
          style={styles.method}
        >
          {marks.map(mark => (
            <PaymentMark key={mark} method={mark} size={36} />
          ))}
          <View style={styles.name}>
            <Text kind="strong">{label}</Text>
          </View>
        </Choice>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', gap: space.s },
  method: {
    flexWrap: 'wrap',
    alignContent: 'center',
    minHeight: 60,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_LIGHT_MID_GRAY,
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
  },
  // With large text it goes below the marks.
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 80 },
});
