import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { achievementKey, saveSelectedAchievement, type Collection } from '@/actions/people/achievements';
import type { Achievement } from '@/api/profile';
import type { Video } from '@/api/video';
import { Text } from '@/components/basics/Text';
import { useTask } from '@/components/form/useTask';
import { Carousel, type CarouselHandle } from '@/components/list/Carousel';
import { useSteadyList } from '@/components/list/useSteadyList';
import { FullPhoto } from '@/components/media/FullPhoto';
import { VideoCard } from '@/components/media/VideoCard';
import { HeaderButton } from '@/components/screen/Header';
import { Notice } from '@/components/screen/Notice';
import { useRoomBelow } from '@/components/screen/RoomBelow';
import { Screen } from '@/components/screen/Screen';
import { OptionSheet } from '@/components/window/OptionSheet';
import type { Opening } from '@/components/window/useOpening';
import { MAX_CONTENT_WIDTH, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector, type Thunk } from '@/store';
import { confirm } from '@/utils/confirm';
import { share } from '@/utils/platform/share';

type CollectionViewerProps = {
  collection: Omit<Collection, 'load'>;
  title: string;
  initialIndex: number;
  canDelete?: boolean;
  /** Brings more before the last one is reached. */
  load?: (page: number) => Thunk<Promise<boolean>>;
};

const isVideo = (item: Achievement): item is Achievement & Video => Boolean(item.video_id);

const photoInvitation = { message: messages.comeWatchPhoto, title: labels.shareLumarisPhoto, isFromMenu: true };

/** A collection one by one. Videos play in their place, photos can be enlarged. */
export function CollectionViewer({ collection, title, initialIndex, canDelete = false, load }: CollectionViewerProps) {
  const dispatch = useAppDispatch();
  const { of, like, unlike, view, remove } = collection;
  const { achievementList, page, maxPage } = useAppSelector(of);
  const { list, drop } = useSteadyList(achievementList, achievementKey);
  const [front, setFront] = useState(initialIndex);
  const [enlarged, setEnlarged] = useState<Achievement>();
  const carousel = useRef<CarouselHandle>(null);
  const menu = useRef<Opening>(null);
  const { run, frame } = useTask();
  const room = useRoomBelow();

  const index = Math.min(front, list.length - 1);
  const item = list.at(index);
  const turnTo = (to: number) => {
    setFront(to);
    if (load && to >= list.length - 3 && page < maxPage) void dispatch(load(page + 1));
  };

  const options = item
    ? [
        !isVideo(item) &&
          item.share_url && {
            key: 'share',
            label: labels.share,
            onSelect: () => share({ ...photoInvitation, url: item.share_url! }),
          },
        { key: 'save', label: labels.save, onSelect: () => run(saveSelectedAchievement(item)) },
        canDelete &&
          remove && {
            key: 'delete',
            label: labels.delete,
            onSelect: () =>
              confirm(
                '',
                messages.deleteAchievement,
                async () => {
                  if (await dispatch(remove(item))) drop(item);
                },
                { yes: labels.delete, isDestructive: true },
              ),
          },
      ].filter(option => !!option)
    : [];

  return (
    <Screen
      {...frame}
      title={title}
      canScroll={false}
      right={
        item ? (
          <HeaderButton icon="more-vert" title={labels.options} onPress={() => menu.current?.open()} canRepeat />
        ) : null
      }
    >
      {item ? (
        <>
          <Carousel
            ref={carousel}
            data={list}
            keyExtractor={achievementKey}
            initialIndex={initialIndex}
            onChange={turnTo}
            hasControls={false}
            isLocked={enlarged === item}
            renderItem={(work, place) =>
              isVideo(work) ? (
                <ScrollView contentContainerStyle={styles.video}>
                  <VideoCard
                    isAtOwner
                    video={work}
                    onLike={() => dispatch(like(work.video_id))}
                    onUnlike={() => dispatch(unlike(work.video_id))}
                    onPlay={() => dispatch(view(work.video_id))}
                  />
                </ScrollView>
              ) : (
                <FullPhoto
                  uri={work.thumbnail}
                  isProtected
                  label={`${labels.photo} ${place + 1}`}
                  onZoom={isEnlarged => setEnlarged(isEnlarged ? work : undefined)}
                />
              )
            }
          />
          <View style={[styles.turn, { paddingBottom: room }]}>
            <HeaderButton
              icon="chevron-left"
              title={labels.previous}
              isDisabled={index === 0}
              onPress={() => carousel.current?.previous()}
              canRepeat
            />
            <Text kind="note">
              {index + 1} / {list.length}
              {page < maxPage ? '+' : null}
            </Text>
            <HeaderButton
              icon="chevron-right"
              title={labels.next}
              isDisabled={index === list.length - 1}
              onPress={() => carousel.current?.next()}
              canRepeat
            />
          </View>
          <OptionSheet ref={menu} options={options} onSelect={({ onSelect }) => void onSelect()} />
        </>
      ) : (
        <Notice icon="photo-library" text={messages.nothingYet} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  video: { flexGrow: 1, justifyContent: 'center', width: '100%', maxWidth: MAX_CONTENT_WIDTH, alignSelf: 'center' },
  turn: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.m },
});
