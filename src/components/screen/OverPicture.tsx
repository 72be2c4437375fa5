import { StyleSheet, View } from 'react-native';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { Icon, type IconName } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type OverPictureProps = {
  icon: IconName;
  label: string;
  /** Without its text, which is still read out. */
  isRound?: boolean;
  onPress: () => void;
};

/** A control of a transparent header, with a ground of its own. */
export const OverPicture = ({ icon, label, isRound = false, onPress }: OverPictureProps) => (
  <Touchable aria-label={label} onPress={onPress} style={styles.control}>
    <View style={[styles.shade, isRound && styles.round]}>
      <Icon name={icon} size={20} color={COLOR.WHITE} />
      {isRound ? null : (
        <Text kind="small" style={styles.label}>
          {label}
        </Text>
      )}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  control: {
    minWidth: TOUCH_SIZE,
    minHeight: TOUCH_SIZE,
    paddingHorizontal: space.xs + 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  shade: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    height: 32,
    paddingHorizontal: space.s + 2,
    borderRadius: radius.round,
    backgroundColor: COLOR.SHADE,
  },
  round: { width: 32, justifyContent: 'center', paddingHorizontal: 0 },
  label: { color: COLOR.WHITE },
});
