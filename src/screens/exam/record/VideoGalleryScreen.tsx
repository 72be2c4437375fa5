import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { deleteVideo, getPiecesWith, getVideoList } from '@/actions/exam/recordings';
import { Spinner } from '@/components/basics/Spinner';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { PagedList } from '@/components/list/PagedList';
import { Picture } from '@/components/media/Picture';
import { HeaderButton } from '@/components/screen/Header';
import { LoadingShapes } from '@/components/screen/LoadingShapes';
import { Screen } from '@/components/screen/Screen';
import { SourceSheet } from '@/components/window/SourceSheet';
import { COLOR, MAX_CONTENT_WIDTH, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { fillIn } from '@/i18n/table';
import { useAppDispatch, useAppSelector } from '@/store';
import { confirm } from '@/utils/confirm';
import type { RecordedVideo } from '@/utils/exam/recordings';
import { byteToMegaByte } from '@/utils/media/files';
import { getThumbnailPath } from '@/utils/media/videos';
import { back, open, type SceneProps } from '@/utils/navigation';
import { formateShortTimeWithTime } from '@/utils/time/dates';
import { pieceName } from '../edit/pieceName';

/** The user's recordings, to choose one from. */
export function VideoGalleryScreen({ route: { params } }: SceneProps<'videoGalleryScreen'>) {
  const { pieceNum, headerText, onSelect } = params;
  const dispatch = useAppDispatch();
  const videos = useAppSelector(state => state.exam.videoList);
  const isProcessing = useAppSelector(state => state.video.isProcessingNewVideo);
  const [touched, setTouched] = useState<RecordedVideo | null>(null);
  const close = () => setTouched(null);
  const record = () => open('videoRecorderScreen');

  const select = ({ filePath, thumbnailPath, fileHash }: RecordedVideo) => {
    onSelect({ filePath, thumbnailPath, fileHash });
    back();
  };
  const play = ({ filePath, thumbnailPath }: RecordedVideo) =>
    open('videoPlayerScreen', { videoPath: filePath, thumbnailPath });
  const remove = (video: RecordedVideo) => {
    const users = dispatch(getPiecesWith(video)).map(pieceName).join(', ');
    confirm(
      labels.deleteVideo,
      users ? fillIn(messages.deleteChosenVideo, users) : messages.confirmDeletevideo,
      () => void dispatch(deleteVideo(video)),
      { isDestructive: true },
    );
  };
  const after = (act: (video: RecordedVideo) => void) => () => {
    close();
    if (touched) act(touched);
  };

  return (
    <Screen
      title={headerText ?? (pieceNum ? fillIn(labels.selectPieceVideo, pieceNum) : labels.selectVideo)}
      canScroll={false}
      right={
        isProcessing ? (
          <Spinner color={COLOR.QUIET_TEXT} style={styles.wait} />
        ) : (
          <HeaderButton icon="video-call" title={labels.record} onPress={record} />
        )
      }
    >
      {isProcessing && !videos.length ? (
        // Whoever has just recorded the first one must not read that there is none.
        <LoadingShapes of="tiles" count={1} />
      ) : (
        <PagedList
          isGrid
          numColumns={2}
          data={videos}
          load={() => dispatch(getVideoList())}
          emptyText={messages.nothingYet}
          emptyIcon="videocam"
          emptyAction={{ title: labels.record, onPress: record }}
          contentContainerStyle={styles.grid}
          renderItem={({ item }) => <VideoTile video={item} onPress={() => setTouched(item)} />}
        />
      )}
      <SourceSheet
        isVisible={Boolean(touched)}
        onClose={close}
        sources={[
          { label: labels.selectVideo, picture: 'check', onPress: after(select) },
          { label: labels.playVideo, picture: 'play-arrow', onPress: after(play) },
          { label: labels.deleteVideo, picture: 'delete', onPress: after(remove) },
        ]}
      />
    </Screen>
  );
}

const VideoTile = ({ video, onPress }: { video: RecordedVideo; onPress: () => void }) => (
  <Touchable
    aria-label={`${formateShortTimeWithTime(video.createdDateTime)}, ${byteToMegaByte(video.size)}`}
    disabled={video.isInWork}
    onPress={onPress}
    style={styles.tile}
  >
    <Picture
      uri={getThumbnailPath(video.thumbnailPath)}
      fallback={<Icon name="videocam" size={32} color={COLOR.SYSTEM_GRAY} />}
      style={StyleSheet.absoluteFill}
    />
    {video.isInWork ? <Spinner color={COLOR.WHITE} style={styles.work} /> : null}
    <View style={styles.facts}>
      <Text kind="caption" style={styles.time}>
        {formateShortTimeWithTime(video.createdDateTime)}
      </Text>
      <Text kind="caption" style={styles.size}>
        {byteToMegaByte(video.size)}
      </Text>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  grid: { width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center', padding: space.xs },
  wait: { width: TOUCH_SIZE },
  tile: { aspectRatio: 47 / 36, margin: space.xs, borderRadius: radius.s, overflow: 'hidden' },
  work: { ...StyleSheet.absoluteFill, backgroundColor: COLOR.SHADE },
  facts: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    backgroundColor: COLOR.SHADE,
  },
  time: { fontWeight: '600', color: COLOR.WHITE },
  size: { color: COLOR.WHITE },
});
