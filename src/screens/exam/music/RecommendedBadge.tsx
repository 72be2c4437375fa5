import { StyleSheet, View } from 'react-native';
import type { LibraryPiece } from '@/api/musicLibrary';
import { Badge } from '@/components/basics/Badge';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';

/** Marks a piece that the exam board recommends. */
export const RecommendedBadge = ({ piece }: { piece: LibraryPiece }) =>
  piece.popularity === 6 ? (
    <View style={styles.badge}>
      <Badge icon="thumb-up" text={labels.recommendedByVMX} color={COLOR.COBALT_BLUE} />
    </View>
  ) : null;

const styles = StyleSheet.create({ badge: { alignItems: 'flex-start' } });
