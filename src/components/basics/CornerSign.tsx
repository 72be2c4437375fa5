import { StyleSheet, View } from 'react-native';
import { COLOR, radius } from '@/constants/theme';
import { Icon, type IconName } from './Icon';

export type CornerSignProps = {
  icon?: IconName;
  color: string;
  /** Of the glyph. */
  ink?: string;
  /** What it says, for screen readers. */
  label?: string;
};

/** A round sign at the lower right of a picture that lies before it. */
export const CornerSign = ({ icon, color, ink = COLOR.WHITE, label }: CornerSignProps) => (
  <View role={label ? 'img' : undefined} aria-label={label} style={[styles.sign, { backgroundColor: color }]}>
    {icon ? <Icon name={icon} size={14} color={ink} /> : null}
  </View>
);

const styles = StyleSheet.create({
  sign: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: COLOR.WHITE,
    borderRadius: radius.round,
  },
});
