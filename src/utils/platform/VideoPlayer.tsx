import { useState } from 'react';
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { ActivityIndicator, Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { COLOR } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { os } from './device';
import type { VideoPlayerProps } from './videoPlayerTypes';

/** Plays one video with the phone's own controls. It fills the view it stands in and pauses when the app leaves the front. */
export function VideoPlayer(film: VideoPlayerProps) {
  const [isShown, setShown] = useState(false);
  // React may draw a scene well before it shows it. What a player tells until then reaches nobody, so it is made after that.
  return (
    <View ref={() => setShown(true)} style={styles.frame}>
      {isShown ? <Player {...film} /> : null}
    </View>
  );
}

function Player({
  uri,
  poster,
  startsAtOnce = false,
  isFullScreen = false,
  onSize,
  onTime,
  onPlayingChange,
  onEnd,
  onError,
}: VideoPlayerProps) {
  const [hasStarted, setStarted] = useState(startsAtOnce && !poster);
  const [isWaiting, setWaiting] = useState(false);
  const player = useVideoPlayer(uri, created => {
    if (onTime) created.timeUpdateEventInterval = 0.5;
    if (startsAtOnce) created.play();
  });

  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (isPlaying) setStarted(true);
    onPlayingChange?.(isPlaying);
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) => onTime?.(currentTime));
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'sourceLoad', ({ availableVideoTracks: [track] }) => {
    if (track) onSize?.(track.size);
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    setWaiting(status === 'loading');
    if (status === 'error') onError?.();
  });

  return (
    <>
      <VideoView
        player={player}
        nativeControls
        fullscreenOptions={{ enable: !isFullScreen }}
        contentFit="contain"
        style={styles.fill}
      />
      {hasStarted || !poster ? null : (
        <Pressable role="button" aria-label={labels.play} onPress={() => player.play()} style={styles.poster}>
          <Image source={{ uri: poster }} resizeMode="contain" style={styles.fill} />
          {startsAtOnce ? null : <Text style={styles.sign}>▶</Text>}
        </Pressable>
      )}
      {/* The controls of iOS show it by themselves. */}
      {isWaiting && os === 'android' ? (
        <ActivityIndicator
          accessibilityLabel={labels.loading}
          size="large"
          color={COLOR.WHITE}
          style={styles.waiting}
        />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: 'black' },
  fill: { width: '100%', height: '100%' },
  poster: { ...StyleSheet.absoluteFill, justifyContent: 'center', alignItems: 'center' },
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  sign: {
    position: 'absolute',
    fontSize: 56,
    color: COLOR.WHITE,
    textShadowColor: 'rgba(0, 0, 0, 0.6)',
    textShadowRadius: 12,
  },
});
