import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { CameraView } from 'expo-camera';
import { os } from './device';
import type { VideoRecorderProps } from './videoRecorderTypes';

/** Shows what the camera at the back sees, and records it with sound. */
export function VideoRecorder({ ref, onReady, onTime, onError }: VideoRecorderProps) {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    record: async () => {
      const film = await camera.current?.recordAsync(os === 'ios' ? { codec: 'avc1' } : undefined);
      if (!film) throw new Error('The camera gave no film.');
      return film.uri;
    },
    stop: () => camera.current?.stopRecording(),
  }));
  return (
    <CameraView
      ref={camera}
      mode="video"
      facing="back"
      videoQuality="480p"
      onCameraReady={onReady}
      onMountError={onError}
      onRecordingProgress={({ duration }) => onTime(duration)}
      style={StyleSheet.absoluteFill}
    />
  );
}
