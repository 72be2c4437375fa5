import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { beginFilm } from './film';
import type { VideoRecorderProps } from './videoRecorderTypes';

const devices: MediaStreamConstraints = {
  video: { height: { ideal: 480 }, facingMode: 'environment' },
  // What makes speech clear spoils music.
  audio: { echoCancellation: false, noiseSuppression: false, autoGainControl: false },
};

const askToStay = (event: Event) => event.preventDefault();

/** Shows what the camera sees, and records it with sound. */
export function VideoRecorder({ ref, onReady, onTime, onError }: VideoRecorderProps) {
  const preview = useRef<HTMLVideoElement>(null);
  const recorder = useRef<MediaRecorder>(null);

  const show = useEffectEvent((stream: MediaStream) => {
    if (!preview.current) return;
    preview.current.srcObject = stream;
    onReady();
  });
  const fail = useEffectEvent((error: unknown) => {
    console.warn('The camera could not be opened.', error);
    onError();
  });
  useEffect(() => {
    const camera = navigator.mediaDevices.getUserMedia(devices);
    camera.then(show, fail);
    return () => {
      if (recorder.current?.state === 'recording') recorder.current.stop();
      camera.then(
        stream => stream.getTracks().forEach(track => track.stop()),
        () => {},
      );
    };
  }, []);

  useImperativeHandle(ref, () => ({
    record: () =>
      new Promise((resolve, reject) => {
        const extension = MediaRecorder.isTypeSupported('video/mp4') ? 'mp4' : 'webm';
        let started = 0;
        const film = beginFilm(extension);
        const running = new MediaRecorder(preview.current!.srcObject as MediaStream, {
          mimeType: `video/${extension}`,
        });
        running.ondataavailable = async ({ data }) => {
          // There may be nothing to see in the first part yet. What the clock counts is kept, whatever happens next.
          const now = Date.now();
          if (!started) started = now;
          await film.add(data);
          onTime((now - started) / 1000);
        };
        running.onstop = async () => {
          window.removeEventListener('beforeunload', askToStay);
          const uri = await film.end();
          if (uri) resolve(uri);
          else reject(new Error('The camera gave no film.'));
        };
        window.addEventListener('beforeunload', askToStay);
        running.start(500);
        recorder.current = running;
      }),
    stop: () => recorder.current?.stop(),
  }));

  return <video ref={preview} autoPlay muted playsInline style={style} />;
}

const style = { position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' } as const;
