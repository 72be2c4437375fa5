import { FullScreenVideo } from '@/components/media/FullScreenVideo';
import { toAddress } from '@/utils/links';
import { getThumbnailPath, getVideoPath } from '@/utils/media/videos';
import { back, type SceneProps } from '@/utils/navigation';

/** Plays a video of the phone or of the server on all of the screen. */
export function VideoPlayerScreen({ route: { params } }: SceneProps<'videoPlayerScreen'>) {
  const { videoPath, thumbnailPath, useUri } = params;
  return (
    <FullScreenVideo
      uri={toAddress(useUri ? videoPath : getVideoPath(videoPath))}
      poster={(useUri ? thumbnailPath : getThumbnailPath(thumbnailPath)) || undefined}
      onClose={back}
    />
  );
}
