import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, space } from '@/constants/theme';
import { messages } from '@/i18n/messages';
import { keepAwake } from '@/utils/platform/keepAwake';
import { VideoPlayer } from '@/utils/platform/VideoPlayer';
import { formatDuration } from '@/utils/time/durations';
import { Text } from '@/components/basics/Text';
import { FullScreen } from './FullScreen';
import { useFreeOrientation } from './useFreeOrientation';

type FullScreenVideoProps = {
  /** Without it there is only the button that closes. */
  uri?: string;
  poster?: string;
  onClose: () => void;
};

/** Plays a video at once on all of the screen, which stays on meanwhile and may be turned. */
export function FullScreenVideo({ uri, poster, onClose }: FullScreenVideoProps) {
  const { bottom, right } = useSafeAreaInsets();
  const [isPlaying, setPlaying] = useState(false);
  const [isFailed, setFailed] = useState(false);
  const [time, setTime] = useState(formatDuration(0));
  useEffect(() => (isPlaying ? keepAwake() : undefined), [isPlaying]);
  useFreeOrientation();

  return (
    <FullScreen onClose={onClose} failure={isFailed && messages.unableToLoadContent} onRetry={() => setFailed(false)}>
      {uri ? (
        <>
          <VideoPlayer
            uri={uri}
            poster={poster}
            startsAtOnce
            isFullScreen
            onTime={seconds => setTime(formatDuration(seconds))}
            onPlayingChange={setPlaying}
            onError={() => {
              setPlaying(false);
              setFailed(true);
            }}
          />
          <Text kind="small" style={[styles.time, { bottom: bottom + CONTROLS_HEIGHT, right: right + space.m }]}>
            {time}
          </Text>
        </>
      ) : null}
    </FullScreen>
  );
}

/** Of the player's own controls, which the time stands above. */
const CONTROLS_HEIGHT = 80;

const styles = StyleSheet.create({ time: { position: 'absolute', color: COLOR.WHITE, pointerEvents: 'none' } });
