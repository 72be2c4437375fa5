import { Animated, StyleSheet, View, type DimensionValue } from 'react-native';
import { MAX_CONTENT_WIDTH, pictureSize } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { getNumOfColumns } from '@/utils/getNumOfColumns';
import { useAppearing } from '@/utils/useAppearing';
import { Skeleton } from '@/components/basics/Skeleton';
import { Text } from '@/components/basics/Text';
import { GridCell } from '@/components/list/GridCell';
import { ListRow } from '@/components/list/ListRow';
import { useTilesInRow } from '@/components/list/useTilesInRow';

type LoadingShapesProps = {
  /** What will stand in their place. */
  of: keyof typeof shapes;
  /** How many rows or lines. */
  count?: number;
  /** Where a list has another number of tiles in a row than fit on the screen. */
  tilesInRow?: number;
  /** What is being waited for. */
  text?: string;
};

/** Grey shapes that hold the place of what loads. A short wait shows nothing. */
export function LoadingShapes({ of, count, tilesInRow, text }: LoadingShapesProps) {
  const { shown } = useAppearing(true, 200);
  const Shape = shapes[of];
  return (
    <Animated.View
      role="progressbar"
      aria-label={text || labels.loading}
      style={[of === 'tiles' || of === 'cells' ? styles.tiles : styles.shapes, { opacity: shown }]}
    >
      {text ? <Text kind="note">{text}</Text> : null}
      {Array.from({ length: count ?? counts[of] }, (_, place) => (
        <Shape key={place} place={place} tilesInRow={tilesInRow} />
      ))}
    </Animated.View>
  );
}

/** Tiles and cells fill whole lines. */
const counts = { rows: 7, texts: 7, tiles: 12, cells: 6 };

type ShapeProps = { place: number; tilesInRow?: number };
const widths = ['55%', '80%', '40%', '65%'] as const;

const shapes = {
  rows: ({ place }: ShapeProps) => (
    <ListRow
      picture={<Skeleton width={pictureSize.m} height={pictureSize.m} isRound />}
      title={<Line width={widths[place % 4]} />}
      notes={[<Line key="note" width="35%" />]}
    />
  ),
  texts: ({ place }: ShapeProps) => <Line width={widths[place % 4]} />,
  tiles: Tile,
  cells: () => (
    <View style={{ width: `${100 / getNumOfColumns()}%` }}>
      <GridCell>
        <Skeleton width={pictureSize.l} height={pictureSize.l} isRound />
        <Line width={pictureSize.l} />
      </GridCell>
    </View>
  ),
};

function Tile({ tilesInRow }: ShapeProps) {
  const most = useTilesInRow();
  return (
    <View style={[styles.tile, { width: `${100 / (tilesInRow ?? most)}%` }]}>
      <Skeleton height="100%" />
    </View>
  );
}

const Line = ({ width }: { width: DimensionValue }) => (
  <View style={styles.line}>
    <Skeleton width={width} height={14} />
  </View>
);

const styles = StyleSheet.create({
  shapes: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
  line: { paddingVertical: 5 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: { aspectRatio: 1, padding: 2 },
});
