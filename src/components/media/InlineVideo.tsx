import { useState } from 'react';
import { Pressable, useWindowDimensions } from 'react-native';
import { MAX_CONTENT_WIDTH } from '@/constants/theme';
import { VideoPlayer } from '@/utils/platform/VideoPlayer';
import type { VideoPlayerProps } from '@/utils/platform/videoPlayerTypes';

/** Plays a video among other things, as high as its shape asks for, but never most of the screen. */
export function InlineVideo(film: Omit<VideoPlayerProps, 'onSize'>) {
  const window = useWindowDimensions();
  const [size, setSize] = useState({ width: 16, height: 9 });
  const height = Math.min((Math.min(window.width, MAX_CONTENT_WIDTH) * size.height) / size.width, window.height * 0.7);
  return (
    // Keeps touches of the player's controls from what it stands on.
    <Pressable role="none" accessible={false} tabIndex={-1} style={{ height }}>
      <VideoPlayer {...film} onSize={setSize} />
    </Pressable>
  );
}
