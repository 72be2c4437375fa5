import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { COLOR, space } from '@/constants/theme';
import { messages } from '@/i18n/messages';
import { YouTube } from '@/utils/platform/YouTube';
import { Text } from '@/components/basics/Text';

type YouTubePlayerProps = {
  /** What a screen reader calls the video. */
  title: string;
  videoId: string;
  startsAtOnce?: boolean;
};

/** A YouTube video as wide as its place. */
export function YouTubePlayer({ title, videoId, startsAtOnce }: YouTubePlayerProps) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  return (
    <View style={styles.frame}>
      {state === 'failed' ? null : (
        <YouTube
          title={title}
          id={videoId}
          startsAtOnce={startsAtOnce}
          onReady={() => setState('ready')}
          onError={() => setState('failed')}
        />
      )}
      {state === 'ready' ? null : (
        <View style={styles.cover}>
          {state === 'loading' ? (
            <ActivityIndicator color={COLOR.WHITE} />
          ) : (
            <Text role="alert" style={styles.text}>
              {messages.videoForThisPieceIsUnavailable}
            </Text>
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 16 / 9, backgroundColor: 'black' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.m,
    pointerEvents: 'none',
  },
  text: { color: COLOR.WHITE, textAlign: 'center' },
});
