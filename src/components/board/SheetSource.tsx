import { StyleSheet } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type SheetSourceProps = { text: string; icon: IconName; onPress: () => void };

/** Offers a way to the first board, on a part of the empty screen. */
export const SheetSource = ({ text, icon, onPress }: SheetSourceProps) => (
  <Touchable onPress={onPress} style={styles.area}>
    <Icon name={icon} size={64} color={COLOR.SYSTEM_GRAY} />
    <Text style={styles.text}>{text}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.l,
  },
  text: { textAlign: 'center', color: COLOR.QUIET_TEXT },
});
