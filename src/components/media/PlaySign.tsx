import { StyleSheet, View } from 'react-native';
import { COLOR, radius } from '@/constants/theme';
import { Icon } from '@/components/basics/Icon';

/** Lies on the picture of a video that a press plays. */
export const PlaySign = () => (
  <View style={styles.sign}>
    <Icon name="play-arrow" size={32} color={COLOR.WHITE} />
  </View>
);

const styles = StyleSheet.create({
  sign: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SHADE,
  },
});
