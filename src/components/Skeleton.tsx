import { StyleSheet, type DimensionValue } from 'react-native';
import Animated from 'react-native-reanimated';
import { COLOR, radius } from '@/constants/theme';

type SkeletonProps = { width?: DimensionValue; height?: number; isRound?: boolean };

/** Holds the place of a text or a picture that is still loading. */
export function Skeleton({ width = '100%', height = 16, isRound = false }: SkeletonProps) {
  return <Animated.View aria-hidden style={[styles.block, pulse, { width, height }, isRound && { borderRadius: height / 2 }]} />;
}

const pulse = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
  animationDuration: '700ms',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

const styles = StyleSheet.create({ block: { borderRadius: radius.s, backgroundColor: COLOR.SYSTEM_LIGHT_GRAY } });
