import { View, StyleSheet } from 'react-native';
import { pictureSize, space } from '@/constants/theme';
import { Logo } from '@/img/Logo';
import { formatName } from '@/utils/people/names';
import { Avatar } from '@/components/people/Avatar';
import { Choice } from '@/components/form/Choice';
import { Text } from '@/components/basics/Text';

type PersonCheckBoxProps = {
  /** Below 0 the id stands for anyone. */
  item: { id?: number; avatarUrl?: string | null; FirstName?: string | null; LastName?: string | null };
  isChecked: boolean;
  /** It can't be chosen, and a press tells why. */
  isBarred?: boolean;
  onPress: () => void;
};

/** A person of a list who can be chosen. */
export function PersonCheckBox({ item, isChecked, isBarred, onPress }: PersonCheckBoxProps) {
  const name = formatName(item.FirstName, item.LastName);
  return (
    <Choice kind="person" label={name} isChosen={isChecked} isBarred={isBarred} onPress={onPress} style={styles.row}>
      {Number(item.id) < 0 ? <Logo size={pictureSize.m} /> : <Avatar uri={item.avatarUrl} name={name} />}
      <View style={styles.name}>
        <Text>{name}</Text>
      </View>
    </Choice>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.m, paddingHorizontal: space.m, paddingVertical: space.s },
  name: { flexShrink: 1 },
});
