import { use, useState, type ComponentProps } from 'react';
import type { Video } from '@/api/video';
import { PagedList } from '@/components/list/PagedList';
import { PageShown } from '@/components/screen/PageShown';
import { VideoCard } from './VideoCard';

type Actions = Record<'onLike' | 'onUnlike' | 'onPlay', (videoId: number) => void>;
type VideoListProps = Omit<ComponentProps<typeof PagedList<Video>>, 'renderItem' | 'keyExtractor'> &
  Actions &
  Pick<ComponentProps<typeof VideoCard>, 'isAtOwner'> & { onOpen: (video: Video, index: number) => void };

/** Published videos below each other. What plays stops when it is scrolled away. */
export function VideoList({ isAtOwner, onLike, onUnlike, onPlay, onOpen, ...list }: VideoListProps) {
  const isPageShown = use(PageShown);
  // Those that have just left.
  const [gone, setGone] = useState<readonly number[]>([]);
  return (
    <PagedList
      {...list}
      keyExtractor={({ video_id }) => String(video_id)}
      extraData={gone}
      viewabilityConfig={{ itemVisiblePercentThreshold: 20 }}
      onViewableItemsChanged={({ changed }) =>
        setGone(changed.filter(({ isViewable }) => !isViewable).map(({ item }) => item.video_id))
      }
      renderItem={({ item, index }) => (
        <PageShown value={isPageShown && !gone.includes(item.video_id)}>
          <VideoCard
            video={item}
            isAtOwner={isAtOwner}
            onPress={() => onOpen(item, index)}
            onLike={() => onLike(item.video_id)}
            onUnlike={() => onUnlike(item.video_id)}
            onPlay={() => onPlay(item.video_id)}
          />
        </PageShown>
      )}
    />
  );
}
