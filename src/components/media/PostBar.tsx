import { StyleSheet, View } from 'react-native';
import type { Video } from '@/api/video';
import { COLOR, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { formatShortNumberCount } from '@/utils/text';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';

type PostBarProps = {
  video: Pick<Video, 'liked' | 'like_count' | 'view_count'>;
  onLike: () => void;
  onUnlike: () => void;
  onShare: () => void;
};

/** Likes, views and sharing, below a published video. */
export function PostBar({ video: { liked = false, like_count, view_count }, onLike, onUnlike, onShare }: PostBarProps) {
  const likes = formatShortNumberCount(like_count);
  const views = formatShortNumberCount(view_count);
  return (
    <View style={styles.bar}>
      <Touchable
        role="checkbox"
        aria-checked={liked}
        aria-label={`${labels.like}, ${likes}`}
        onPress={liked ? onUnlike : onLike}
        style={styles.cell}
      >
        <Icon name={liked ? 'favorite' : 'favorite-border'} color={liked ? COLOR.LUMARIS_RED : COLOR.QUIET_TEXT} />
        <Text kind="note" style={liked && styles.liked}>
          {likes}
        </Text>
      </Touchable>
      <View accessible role="img" aria-label={`${labels.views}, ${views}`} style={styles.cell}>
        <Icon name="visibility" size={20} color={COLOR.QUIET_TEXT} />
        <Text kind="note">{views}</Text>
      </View>
      <Touchable onPress={onShare} style={styles.cell}>
        <Icon name="share" size={20} color={COLOR.QUIET_TEXT} />
        <Text kind="note" style={styles.share}>
          {labels.share}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  cell: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: TOUCH_SIZE,
  },
  liked: { fontWeight: '600' },
  share: { textTransform: 'uppercase' },
});
