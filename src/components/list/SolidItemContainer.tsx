import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLOR, radius, space } from '@/constants/theme';

/** The white card that holds a record or the rows of a form. */
export function SolidItemContainer({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[styles.card, style]} />;
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    padding: space.m,
    gap: space.m,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_LIGHT_GRAY,
    borderRadius: radius.m,
    backgroundColor: COLOR.WHITE,
  },
});
