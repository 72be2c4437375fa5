import { StyleSheet, View } from 'react-native';
import { space } from '@/constants/theme';
import { Avatar } from '@/components/people/Avatar';
import { Choice } from './Choice';

type CheckListProps<Option> = {
  options: readonly Option[];
  chosen: readonly Option[];
  onChange: (chosen: Option[]) => void;
  /** What tells the options apart. */
  keyOf: (option: Option) => string | number;
  labelOf: (option: Option) => string;
};

/** Options of which any number can be chosen. The choice keeps its order, what is added follows. */
export function CheckList<Option extends { imgUrl?: string | null }>({
  options,
  chosen,
  onChange,
  keyOf,
  labelOf,
}: CheckListProps<Option>) {
  return (
    <View>
      {options.map((option, place) => {
        const others = chosen.filter(each => keyOf(each) !== keyOf(option));
        const isChosen = others.length < chosen.length;
        const label = labelOf(option);
        return (
          <Choice
            key={place}
            kind="checkbox"
            label={label}
            picture={option.imgUrl ? <Avatar uri={option.imgUrl} name={label} size="s" /> : null}
            isChosen={isChosen}
            onPress={() => onChange(isChosen ? others : [...chosen, option])}
            style={styles.option}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ option: { minHeight: 52, gap: space.m } });
