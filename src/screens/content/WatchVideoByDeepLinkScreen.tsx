import { useState } from 'react';
import {
  getDeepLinkVideoItem,
  increaseDeepLinkVideoItemView,
  likeDeepLinkVideoItem,
  resetDeepLinkVideoItemState,
  unlikeDeepLinkVideoItem,
} from '@/actions/content/videos';
import { VideoCard } from '@/components/media/VideoCard';
import { Await } from '@/components/screen/Await';
import { Notice } from '@/components/screen/Notice';
import { Screen } from '@/components/screen/Screen';
import { useOwnRecord } from '@/components/screen/useOwnRecord';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch, useAppSelector } from '@/store';
import { back, type SceneProps } from '@/utils/navigation';

/** The video that a shared link or a notification leads to. */
export function WatchVideoByDeepLinkScreen({ route: { params } }: SceneProps<'watchVideoByDeepLinkScreen'>) {
  const dispatch = useAppDispatch();
  const video = useAppSelector(state => state.video.deepLinkVideoItem);
  const [failure, setFailure] = useState<string | null>(null);
  useOwnRecord(resetDeepLinkVideoItemState);

  const load = async () => setFailure(await dispatch(getDeepLinkVideoItem(params)));
  return (
    <Screen title={labels.video} style={styles.page}>
      {failure === messages.contentNotFound ? (
        <Notice text={failure} action={labels.ok} onPress={back} />
      ) : (
        <Await isThere={video.video_id !== null} load={load} failedText={failure ?? undefined}>
          {video.video_id === null ? null : (
            <VideoCard
              video={video}
              isInvitationFull
              onLike={() => dispatch(likeDeepLinkVideoItem(video.video_id))}
              onUnlike={() => dispatch(unlikeDeepLinkVideoItem(video.video_id))}
              onPlay={() => dispatch(increaseDeepLinkVideoItemView(video.video_id))}
            />
          )}
        </Await>
      )}
    </Screen>
  );
}

const styles = { page: { padding: 0 } };
