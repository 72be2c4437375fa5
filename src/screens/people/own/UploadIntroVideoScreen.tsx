import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { findNewIntro, getAchmentWithinOneMinute } from '@/actions/people/achievements';
import { saveIntroVideo } from '@/actions/people/ownProfile';
import type { OneMinuteVideo } from '@/api/video';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { useTask } from '@/components/form/useTask';
import { PagedList } from '@/components/list/PagedList';
import { Picture } from '@/components/media/Picture';
import { HeaderButton } from '@/components/screen/Header';
import { Screen } from '@/components/screen/Screen';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { open } from '@/utils/navigation';
import { millisToMinutesAndSeconds } from '@/utils/time/durations';

/** Makes one of the own short videos the intro of the profile. */
export function UploadIntroVideoScreen() {
  const dispatch = useAppDispatch();
  const { oneMinVidList, page, maxPage } = useAppSelector(state => state.video.oneMinVideo);
  const firstId = oneMinVidList[0]?.video_id;
  const [markedId, setMarkedId] = useState<number>();
  // The first one is proposed, and stays marked when others come before it.
  if (markedId === undefined && firstId) setMarkedId(firstId);
  const { run, frame } = useTask();

  const marked = oneMinVidList.find(({ video_id }) => video_id === markedId);
  const save = () => marked && run(saveIntroVideo({ videoId: marked.video_id }));
  const upload = () => {
    const known = oneMinVidList.map(({ video_id }) => video_id);
    const markNew = async () => {
      const newId = await dispatch(findNewIntro(known));
      // Unless the person has chosen another one meanwhile.
      if (newId) setMarkedId(chosenId => (chosenId === markedId ? newId : chosenId));
    };
    open('uploadVideoScreen', { onIntro: markNew });
  };
  return (
    <Screen
      {...frame}
      title={labels.selectVideo}
      canScroll={false}
      right={marked ? <HeaderButton title={labels.save} onPress={save} canRepeat /> : null}
    >
      <PagedList
        data={oneMinVidList}
        load={page => dispatch(getAchmentWithinOneMinute({ page }))}
        page={page}
        maxPage={maxPage}
        isGrid
        emptyText={`${messages.noOneMinVideo}\n${messages.introVideoLength}`}
        emptyIcon="videocam"
        emptyAction={{ title: labels.goUpload, onPress: upload }}
        renderItem={({ item }) => (
          <ShortVideo video={item} isMarked={item === marked} onPress={() => setMarkedId(item.video_id)} />
        )}
        extraData={markedId}
        footer={<Button kind="outline" title={labels.goUpload} onPress={upload} style={styles.upload} />}
      />
    </Screen>
  );
}

type ShortVideoProps = { video: OneMinuteVideo; isMarked: boolean; onPress: () => void };

function ShortVideo({ video: { thumbnail, duration_ms }, isMarked, onPress }: ShortVideoProps) {
  const length = millisToMinutesAndSeconds(duration_ms);
  return (
    <Touchable
      role="radio"
      aria-checked={isMarked}
      aria-label={`${labels.video} ${length}`}
      onPress={onPress}
      style={styles.tile}
    >
      <Picture uri={thumbnail} style={[styles.picture, isMarked && styles.faded]} />
      <View style={styles.length}>
        <Text kind="caption" style={styles.lengthText}>
          {length}
        </Text>
      </View>
      {isMarked ? (
        <View style={styles.mark}>
          <Icon name="check-circle" size={28} color={COLOR.LUMARIS_RED} />
        </View>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { aspectRatio: 1, padding: StyleSheet.hairlineWidth },
  picture: { flex: 1 },
  faded: { opacity: 0.25 },
  length: {
    position: 'absolute',
    right: space.xs,
    bottom: space.xs,
    paddingHorizontal: space.xs,
    borderRadius: radius.s,
    backgroundColor: COLOR.SHADE,
  },
  lengthText: { fontWeight: '600', color: COLOR.WHITE },
  mark: { position: 'absolute', top: space.xs, right: space.xs },
  upload: { alignSelf: 'center', margin: space.m },
});
