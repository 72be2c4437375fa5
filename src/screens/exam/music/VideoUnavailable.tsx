import { StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { messages } from '@/i18n/messages';
import { Text } from '@/components/basics/Text';

/** Stands where the video of a piece would. */
export const VideoUnavailable = () => (
  <View style={styles.frame}>
    <Text role="alert" style={styles.text}>
      {messages.videoForThisPieceIsUnavailable}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.m,
    backgroundColor: 'black',
  },
  text: { color: COLOR.WHITE, textAlign: 'center' },
});
