import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keepRecording, prepareRecording } from '@/actions/exam/recordings';
import { launchWaiting } from '@/actions/start/launcher';
import { Spinner } from '@/components/basics/Spinner';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { FullScreen } from '@/components/media/FullScreen';
import { useFreeOrientation } from '@/components/media/useFreeOrientation';
import { COLOR, radius, space } from '@/constants/theme';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { useAppDispatch } from '@/store';
import { back, wayBack } from '@/utils/navigation';
import { leadToSettings } from '@/utils/leadToSettings';
import { onAppState } from '@/utils/platform/appState';
import { onBack } from '@/utils/platform/back';
import { keepAwake } from '@/utils/platform/keepAwake';
import { hasCameraPermission, hasMicrophonePermission } from '@/utils/platform/permissions';
import { VideoRecorder } from '@/utils/platform/VideoRecorder';
import type { VideoRecorderHandle } from '@/utils/platform/videoRecorderTypes';
import { formatClock } from '@/utils/time/durations';

type CameraState = 'asking' | 'opening' | 'failed' | 'ready' | 'recording' | 'ending';

/** Records a performance. Whatever ends the recording, what there is of it is kept. */
export function VideoRecorderScreen() {
  const dispatch = useAppDispatch();
  const { bottom, right } = useSafeAreaInsets();
  const camera = useRef<VideoRecorderHandle>(null);
  const [state, setState] = useState<CameraState>('asking');
  const [seconds, setSeconds] = useState(0);
  const isRecording = state === 'recording';

  useEffect(() => {
    const leave = wayBack();
    const refuse = (title: string, text: string) => {
      leave();
      leadToSettings(title, text);
    };
    const ask = async () => {
      const { cameraRecorderPermission, microphoneRecorderPermission } = messages;
      if (!(await hasCameraPermission(cameraRecorderPermission)))
        refuse(labels.cameraPermission, cameraRecorderPermission);
      else if (!(await hasMicrophonePermission(microphoneRecorderPermission)))
        refuse(labels.microphonePermission, microphoneRecorderPermission);
      else {
        await dispatch(prepareRecording());
        setState('opening');
      }
    };
    void ask();
  }, [dispatch]);
  useEffect(keepAwake, []);
  useEffect(() => () => void dispatch(launchWaiting()), [dispatch]);
  useFreeOrientation(!isRecording && state !== 'ending');

  const began = useRef(0);
  const record = () => {
    began.current = performance.now();
    const film = camera.current!.record();
    const isDealtWith = dispatch(keepRecording(film));
    setState('recording');
    film.then(wayBack(), async () => {
      // What there is of it leaves the camera's folder before the next one begins there.
      setState('ending');
      await isDealtWith;
      setState('ready');
      setSeconds(0);
    });
  };
  const stop = () => {
    setState('ending');
    camera.current?.stop();
  };

  /** A quick second touch doesn't end what the first began. */
  const pressStop = () => {
    if (performance.now() - began.current > 1000) stop();
  };

  const stopForOthers = useEffectEvent(stop);
  useEffect(() => {
    if (!isRecording) return;
    const endings = [
      onAppState(isInFront => {
        if (!isInFront) stopForOthers();
      }),
      onBack(() => {
        stopForOthers();
        return true;
      }),
    ];
    return () => endings.forEach(end => end());
  }, [isRecording]);

  return (
    <FullScreen
      onClose={isRecording ? undefined : back}
      failure={state === 'failed' && messages.cameraNotOpened}
      onRetry={() => setState('opening')}
    >
      {state === 'asking' ? null : (
        <VideoRecorder
          ref={camera}
          onReady={() => setState(now => (now === 'opening' ? 'ready' : now))}
          onTime={setSeconds}
          onError={() => setState('failed')}
        />
      )}
      <View pointerEvents="box-none" style={[styles.controls, { paddingBottom: bottom + space.m }]}>
        <Text role="timer" kind="subtitle" style={[styles.time, { marginRight: right + space.m }]}>
          {formatClock(seconds)}
        </Text>
        {state === 'ending' ? (
          <Spinner size="large" color={COLOR.WHITE} style={styles.button} />
        ) : (
          <Touchable
            aria-label={isRecording ? labels.stop : labels.record}
            disabled={!isRecording && state !== 'ready'}
            onPress={isRecording ? pressStop : record}
            style={[styles.button, !isRecording && state !== 'ready' && styles.disabled]}
          >
            <View style={isRecording ? styles.stop : styles.record} />
          </Touchable>
        )}
      </View>
    </FullScreen>
  );
}

const styles = StyleSheet.create({
  controls: { position: 'absolute', left: 0, right: 0, bottom: 0, alignItems: 'center', gap: space.m },
  time: {
    alignSelf: 'flex-end',
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    fontVariant: ['tabular-nums'],
    color: COLOR.WHITE,
    backgroundColor: COLOR.SHADE,
  },
  button: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderColor: COLOR.WHITE,
    borderRadius: radius.round,
    backgroundColor: COLOR.SHADE,
  },
  disabled: { opacity: 0.4 },
  record: { width: 58, height: 58, borderRadius: radius.round, backgroundColor: COLOR.RED },
  stop: { width: 30, height: 30, borderRadius: radius.s, backgroundColor: COLOR.RED },
});
