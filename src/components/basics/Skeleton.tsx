import { StyleSheet, type DimensionValue } from 'react-native';
import { COLOR, radius } from '@/constants/theme';
import { Loop } from '@/utils/platform/Loop';

type SkeletonProps = { width?: DimensionValue; height?: DimensionValue; isRound?: boolean };

/** Holds the place of a text or a picture that is still loading. */
export function Skeleton({ width = '100%', height = 16, isRound = false }: SkeletonProps) {
  return (
    <Loop
      milliseconds={1400}
      opacity={[1, 0.4, 1]}
      aria-hidden
      style={[styles.block, { width, height }, isRound && { borderRadius: radius.round }]}
    />
  );
}

const styles = StyleSheet.create({ block: { borderRadius: radius.s, backgroundColor: COLOR.SYSTEM_LIGHT_GRAY } });
