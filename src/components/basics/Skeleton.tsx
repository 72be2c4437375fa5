import { Animated, StyleSheet, type DimensionValue } from 'react-native';
import { COLOR, radius } from '@/constants/theme';
import { useLoop } from '@/utils/useLoop';

type SkeletonProps = { width?: DimensionValue; height?: DimensionValue; isRound?: boolean };

/** Holds the place of a text or a picture that is still loading. */
export function Skeleton({ width = '100%', height = 16, isRound = false }: SkeletonProps) {
  const opacity = useLoop(1400).interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0.4, 1] });
  return (
    <Animated.View
      aria-hidden
      style={[styles.block, { width, height, opacity }, isRound && { borderRadius: radius.round }]}
    />
  );
}

const styles = StyleSheet.create({ block: { borderRadius: radius.s, backgroundColor: COLOR.SYSTEM_LIGHT_GRAY } });
