import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { YouTube } from '@/utils/platform/YouTube';
import { VideoUnavailable } from './VideoUnavailable';
import { Spinner } from '@/components/basics/Spinner';

type YouTubePlayerProps = {
  /** What a screen reader calls the video. */
  title: string;
  videoId: string;
  /** Where it is embedded from, if not from YouTube's own address. */
  host?: string;
  startsAtOnce?: boolean;
};

/** A YouTube video as wide as its place. */
export function YouTubePlayer({ title, videoId, host, startsAtOnce }: YouTubePlayerProps) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  if (state === 'failed') return <VideoUnavailable />;
  return (
    <View style={styles.frame}>
      <YouTube
        title={title}
        id={videoId}
        host={host}
        startsAtOnce={startsAtOnce}
        onReady={() => setState('ready')}
        onError={() => setState('failed')}
      />
      {state === 'loading' ? <Spinner color={COLOR.WHITE} style={styles.cover} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 16 / 9, backgroundColor: 'black' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'black', pointerEvents: 'none' },
});
