import { StyleSheet } from 'react-native';
import type { Achievement } from '@/api/profile';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { wayTo } from '@/utils/navigation';
import { Icon } from '@/components/basics/Icon';
import { MaybeTouchable } from '@/components/basics/MaybeTouchable';
import { Picture } from '@/components/media/Picture';

type AchievementItemProps = {
  item: Achievement;
  /** Its place in the list, which the viewer opens. */
  index: number;
  /** The list it stands in; without one, the user's own. */
  source?: 'schoolAchievement';
  isEditable?: boolean;
  onPress?: () => void;
};

/** A video or photo of a collection. It fills its column of the grid. */
export function AchievementItem({
  item: { video_id, video_title, thumbnail },
  index,
  source,
  isEditable,
  onPress,
}: AchievementItemProps) {
  const isVideo = Boolean(video_id);
  return (
    <MaybeTouchable
      aria-label={video_title || `${isVideo ? labels.video : labels.photo} ${index + 1}`}
      onPress={onPress ?? wayTo('viewAchievementScreen', { index, source, editable: isEditable })}
      style={styles.tile}
    >
      <Picture uri={thumbnail} isProtected={!isVideo} style={styles.picture} />
      {isVideo ? <Icon name="videocam" size={20} color={COLOR.WHITE} style={styles.mark} /> : null}
    </MaybeTouchable>
  );
}

const styles = StyleSheet.create({
  tile: { aspectRatio: 1, padding: StyleSheet.hairlineWidth },
  picture: { flex: 1 },
  mark: { position: 'absolute', top: 8, right: 8, textShadowColor: 'rgba(0, 0, 0, 0.6)', textShadowRadius: 4 },
});
