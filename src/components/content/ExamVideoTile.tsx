import { StyleSheet, View } from 'react-native';
import type { ExamVideo } from '@/api/exam';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { TouchableOpacityDebounce } from '@/components/basics/TouchableOpacityDebounce';
import { Picture } from '@/components/media/Picture';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { toAddress } from '@/utils/links';
import { open } from '@/utils/navigation';
import { share } from '@/utils/platform/share';
import { getLocalDateOnlyForCalendar } from '@/utils/time/dates';
import { utcDay } from '@/utils/time/day';

/** A marked performance: who played what, to watch and to share. */
export function ExamVideoTile({ video }: { video: ExamVideo }) {
  const { piece_name, student_name, grade, createdAt, imageUrl, videoUrl, shareUrl } = video;
  const play = () => open('videoPlayerScreen', { useUri: true, videoPath: videoUrl, thumbnailPath: imageUrl });
  return (
    <View style={styles.tile}>
      <TouchableOpacityDebounce onPress={play} style={styles.video}>
        <Picture uri={imageUrl} style={styles.picture} />
        <View style={styles.texts}>
          <Text kind="strong" numberOfLines={1}>
            {piece_name}
          </Text>
          <Text kind="note" numberOfLines={1}>{`${student_name} [${grade}]`}</Text>
          <Text kind="caption">{getLocalDateOnlyForCalendar(utcDay(createdAt))}</Text>
        </View>
      </TouchableOpacityDebounce>
      <TouchableOpacityDebounce
        onPress={() => void share({ message: `${messages.shareYourPerformance} \n`, url: toAddress(shareUrl) })}
        style={styles.share}
      >
        <View style={styles.pill}>
          <Icon name="share" size={16} />
          <Text kind="caption" style={styles.shareText}>
            {labels.share}
          </Text>
        </View>
      </TouchableOpacityDebounce>
    </View>
  );
}

/** As high as a tile; larger letters need more room. */
export const tileHeight = (fontScale: number) => Math.round(100 * Math.max(1, fontScale)) + space.s;

const PILL = 28;

const styles = StyleSheet.create({
  tile: { minHeight: 100, marginBottom: space.s },
  video: { flexDirection: 'row', gap: space.s + space.xs },
  picture: { width: 150, height: 100, borderRadius: radius.m },
  // The pill lies below them, also with larger letters.
  texts: { flex: 1, gap: 2, paddingBottom: PILL + 2 },
  share: {
    position: 'absolute',
    left: 150 + space.s + space.xs,
    // What is drawn of it ends with the tile.
    bottom: (PILL - TOUCH_SIZE) / 2,
    minHeight: TOUCH_SIZE,
    justifyContent: 'center',
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: PILL,
    paddingHorizontal: space.s + 2,
    borderWidth: 1,
    borderColor: COLOR.SYSTEM_MID_GRAY,
    borderRadius: radius.round,
    backgroundColor: COLOR.WHITE,
  },
  shareText: { color: COLOR.BLACK },
});
