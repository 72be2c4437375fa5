import { use, useState, type ComponentProps } from 'react';
import type { Video } from '@/api/video';
import { PagedList } from '@/components/list/PagedList';
import { PageShown } from '@/components/screen/PageShown';
import { open, type SceneProps } from '@/utils/navigation';
import { VideoCard } from './VideoCard';

type Actions = Record<'onLike' | 'onUnlike' | 'onPlay', (videoId: number) => void>;
type VideoListProps = Omit<ComponentProps<typeof PagedList<Video>>, 'renderItem' | 'keyExtractor'> &
  Actions &
  /** The list of the store that `data` is. */
  Pick<SceneProps<'watchVideoScreen'>['route']['params'], 'source' | 'userId'>;

/** Published videos below each other. What plays stops when it is scrolled away. */
export function VideoList({ source, userId, onLike, onUnlike, onPlay, ...list }: VideoListProps) {
  const isPageShown = use(PageShown);
  // Those that have just left.
  const [gone, setGone] = useState<readonly number[]>([]);
  return (
    <PagedList
      {...list}
      showsVerticalScrollIndicator={false}
      keyExtractor={({ video_id }) => String(video_id)}
      extraData={gone}
      viewabilityConfig={{ itemVisiblePercentThreshold: 20 }}
      onViewableItemsChanged={({ changed }) =>
        setGone(changed.filter(({ isViewable }) => !isViewable).map(({ item }) => item.video_id))
      }
      renderItem={({ item, index }) => {
        const { video_id: id } = item;
        const actions = { onLike: () => onLike(id), onUnlike: () => onUnlike(id), onPlay: () => onPlay(id) };
        return (
          <PageShown value={isPageShown && !gone.includes(id)}>
            <VideoCard
              {...actions}
              video={item}
              isAtOwner={source === 'userUpload'}
              onPress={() =>
                open('watchVideoScreen', {
                  source,
                  userId,
                  index,
                  onLikePress: actions.onLike,
                  onUnlikePress: actions.onUnlike,
                  onVideoLoad: actions.onPlay,
                })
              }
            />
          </PageShown>
        );
      }}
    />
  );
}
