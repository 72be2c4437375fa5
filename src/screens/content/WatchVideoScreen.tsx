import type { Video } from '@/api/video';
import { useSteadyList } from '@/components/list/useSteadyList';
import { VideoCard } from '@/components/media/VideoCard';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { useAppSelector } from '@/store';
import type { SceneProps } from '@/utils/navigation';

/** One video of a list, with all that is known of it. The opener's actions change it there. */
export function WatchVideoScreen({ route: { params } }: SceneProps<'watchVideoScreen'>) {
  const { source, userId, index, onLikePress, onUnlikePress, onVideoLoad } = params;
  const list = useAppSelector(({ video }) =>
    userId ? video.userUploadedVideos[userId]?.userUploadedList : video.searchVideos.searchList,
  );
  const video = useSteadyList(list ?? none, idOf).list.at(index);
  return (
    <Screen title={labels.video} style={styles.page}>
      {video ? (
        <VideoCard
          video={video}
          isAtOwner={source === 'userUpload'}
          onLike={onLikePress}
          onUnlike={onUnlikePress}
          onPlay={onVideoLoad}
        />
      ) : null}
    </Screen>
  );
}

const none: Video[] = [];
const idOf = ({ video_id }: Video) => video_id;

const styles = { page: { padding: 0 } };
