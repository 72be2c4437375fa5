import { useEffect, useRef } from 'react';
import type { Track } from './library';

function useTrack<Element extends HTMLMediaElement>(track: Track) {
  const element = useRef<Element>(null);
  useEffect(() => {
    const media = element.current!;
    track.attach(media);
    return () => {
      track.detach(media);
    };
  }, [track]);
  return element;
}

export const AudioTrack = ({ track }: { track: Track }) => <audio ref={useTrack<HTMLAudioElement>(track)} autoPlay />;

/** Android would show a grey sign until the picture comes. */
const nothing = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';

export const VideoTrack = ({ track }: { track: Track }) => (
  <video
    ref={useTrack<HTMLVideoElement>(track)}
    autoPlay
    playsInline
    muted
    poster={nothing}
    // One sees oneself as in a mirror.
    className={track.isLocal() ? 'mirrored' : ''}
  />
);
