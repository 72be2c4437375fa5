import { StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { MARK } from './logoPaths';

/** Lies behind the whole of its parent. Texts on it are white. */
export function LoginBackground() {
  return (
    <View aria-hidden pointerEvents="none" style={styles.background}>
      <Svg width="100%" height="100%" viewBox="0 0 390 844" preserveAspectRatio="xMaxYMax meet">
        {[0, 1, 2, 3, 4].map(line => (
          <Path
            key={line}
            transform={`translate(0 ${line * 15})`}
            d="M-1400 700C-900 560-500 760-200 740S120 560 390 620"
            fill="none"
            stroke="#B4212A"
            strokeWidth={1.5}
          />
        ))}
        <Path transform="translate(116 560) scale(7)" d={MARK} fill="#B4212A" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ background: { ...StyleSheet.absoluteFill, backgroundColor: COLOR.LUMARIS_RED } });
