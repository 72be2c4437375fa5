import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLOR, radius, space, TOUCH_SIZE } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { keepAwake } from '@/utils/platform/keepAwake';
import { VideoPlayer } from '@/utils/platform/VideoPlayer';
import { Button } from '@/components/basics/Button';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { useFreeOrientation } from './useFreeOrientation';

type FullScreenVideoProps = {
  /** Without it there is only the button that closes. */
  uri?: string;
  poster?: string;
  onClose: () => void;
};

/** Plays a video at once on all of the screen, which stays on meanwhile and may be turned. */
export function FullScreenVideo({ uri, poster, onClose }: FullScreenVideoProps) {
  const { top, right } = useSafeAreaInsets();
  const [isPlaying, setPlaying] = useState(false);
  const [isFailed, setFailed] = useState(false);
  useEffect(() => (isPlaying ? keepAwake() : undefined), [isPlaying]);
  useFreeOrientation();

  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" />
      {isFailed ? (
        <View style={styles.failed}>
          <Text role="alert" style={styles.text}>
            {messages.unableToLoadContent}
          </Text>
          <Button kind="outline" title={labels.retry} onPress={() => setFailed(false)} canRepeat />
        </View>
      ) : uri ? (
        <VideoPlayer
          uri={uri}
          poster={poster}
          startsAtOnce
          onPlayingChange={setPlaying}
          onError={() => {
            setPlaying(false);
            setFailed(true);
          }}
        />
      ) : null}
      <Touchable
        aria-label={labels.close}
        onPress={onClose}
        style={[styles.close, { top: top + space.m, right: right + space.m }]}
      >
        <Icon name="close" color={COLOR.WHITE} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  failed: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m, padding: space.l },
  text: { textAlign: 'center', color: COLOR.WHITE },
  close: {
    position: 'absolute',
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: COLOR.SHADE,
  },
});
