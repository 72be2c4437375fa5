import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { COLOR, INPUT, radius, space } from '@/constants/theme';
import { LabelledField, type LabelledFieldProps } from '@/components/form/LabelledField';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type ImageRadioGroupWithLabelProps<Key> = LabelledFieldProps & {
  options?: readonly { key: Key; label: string; image: ImageSourcePropType }[];
  /** Without a value the first option shows as chosen. */
  value?: Key;
  onChange: (key: Key) => void;
};

/** Pictures of which one is chosen. */
export function ImageRadioGroupWithLabel<Key>({
  options = [],
  value,
  onChange,
  ...frame
}: ImageRadioGroupWithLabelProps<Key>) {
  return (
    <LabelledField {...frame}>
      <View role="radiogroup" aria-label={frame.label} style={styles.tiles}>
        {options.map(({ key, label, image }, place) => {
          const isChosen = value === undefined ? place === 0 : key === value;
          return (
            <Touchable
              key={String(key)}
              role="radio"
              aria-checked={isChosen}
              aria-label={label}
              onPress={() => onChange(key)}
              style={[styles.tile, isChosen && styles.chosen]}
            >
              <Image source={image} style={styles.image} />
              <Text kind="caption" style={[styles.label, isChosen && styles.chosenLabel]}>
                {label}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </LabelledField>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  tile: { width: 76, padding: space.xs, gap: space.xs, alignItems: 'center', borderRadius: radius.m },
  chosen: { backgroundColor: INPUT.EDIT_BLUE },
  image: { width: 68, height: 68, borderRadius: radius.s },
  label: { textAlign: 'center', color: COLOR.BLACK },
  chosenLabel: { color: COLOR.WHITE },
});
