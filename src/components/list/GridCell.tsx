import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { COLOR, radius, space } from '@/constants/theme';
import { LevelBadge } from '@/img/LevelBadge';
import { Avatar } from '@/components/people/Avatar';
import { Badge } from '@/components/basics/Badge';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Picture } from '@/components/media/Picture';
import { Text } from '@/components/basics/Text';

type GridCellProps = {
  onPress?: () => void;
  /** A picture that lies blurred behind everything. */
  background?: string | null;
  /** What the cell is, in its upper corner. */
  badge?: ComponentProps<typeof Badge>;
  children: ReactNode;
};

/** A cell of the grids of people. It is as wide as its column. */
export function GridCell({ onPress, background, badge, children }: GridCellProps) {
  return (
    <MaybeTouchable onPress={onPress} style={styles.cell}>
      {background ? (
        <>
          <Picture uri={background} blurRadius={6} fallback={null} style={styles.background} />
          <LinearGradient colors={veil} locations={[0.2, 0.55]} style={StyleSheet.absoluteFill} />
        </>
      ) : null}
      {children}
      {badge ? (
        <View style={styles.badge}>
          <Badge {...badge} />
        </View>
      ) : null}
    </MaybeTouchable>
  );
}

type CellPictureProps = ComponentProps<typeof Avatar> & { /** A badge in the corner, except for 0. */ level?: number };

/** The picture of whom a cell shows. */
export const CellPicture = ({ level = 0, ...avatar }: CellPictureProps) => (
  <View>
    <Avatar {...avatar} size="l" />
    {level ? (
      <View style={styles.level}>
        <LevelBadge level={level} size={28} />
      </View>
    ) : null}
  </View>
);

/** A cell that stands for no person but for something to do. */
export const ActionCell = ({ picture, text, onPress }: { picture: ReactNode; text: string; onPress?: () => void }) => (
  <GridCell onPress={onPress}>
    <View style={styles.action}>
      {picture}
      <Text style={styles.actionText}>{text}</Text>
    </View>
  </GridCell>
);

/** Over a dark picture the texts below the portrait couldn't be read. */
const veil = ['rgba(255, 255, 255, 0)', 'rgba(255, 255, 255, 0.85)'] as const;

const styles = StyleSheet.create({
  cell: {
    flexGrow: 1,
    minHeight: 160,
    margin: space.xs,
    padding: space.s,
    paddingTop: 20,
    alignItems: 'center',
    gap: 6,
    borderRadius: radius.s,
    overflow: 'hidden',
    backgroundColor: COLOR.WHITE,
  },
  background: { ...StyleSheet.absoluteFill, opacity: 0.25 },
  level: { position: 'absolute', right: -6, bottom: -2, borderRadius: radius.round, backgroundColor: COLOR.WHITE },
  badge: { position: 'absolute', top: space.xs, right: space.xs },
  action: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m },
  actionText: { textAlign: 'center' },
});
