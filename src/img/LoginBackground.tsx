import { StyleSheet, View } from 'react-native';
import { G, Path, Svg } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { MARK } from './logoPaths';
import { StaffLines } from './StaffLines';

/** Lies behind the whole of its parent. Texts on it are white. */
export function LoginBackground() {
  return (
    <View aria-hidden pointerEvents="none" style={styles.background}>
      <Svg width="100%" height="100%" viewBox="0 0 390 844" preserveAspectRatio="xMaxYMax meet">
        <G transform="translate(0 530)">
          <StaffLines color="#B4212A" />
        </G>
        <Path transform="translate(116 560) scale(7)" d={MARK} fill="#B4212A" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ background: { ...StyleSheet.absoluteFill, backgroundColor: COLOR.LUMARIS_RED } });
