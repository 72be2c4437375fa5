import { useEffect, useRef } from 'react';
import { onAppState } from './appState';
import type { VideoPlayerProps } from './videoPlayerTypes';

/** Plays one video with the browser's own controls. It fills the view it stands in and pauses when the page is hidden. */
export function VideoPlayer({
  uri,
  poster,
  startsAtOnce,
  isFullScreen,
  onSize,
  onTime,
  onPlayingChange,
  onEnd,
  onError,
}: VideoPlayerProps) {
  const video = useRef<HTMLVideoElement>(null);

  // React may draw a scene well before it shows it. What a film tells until then reaches nobody, so it loads after that.
  useEffect(() => {
    video.current!.src = uri;
  }, [uri]);

  useEffect(
    () =>
      onAppState(isInFront => {
        if (!isInFront) video.current?.pause();
      }),
    [],
  );

  return (
    <>
      {isFullScreen ? <style>{buttonless}</style> : null}
      <video
        ref={video}
        poster={poster}
        autoPlay={startsAtOnce}
        controls
        // A window that gives the focus back would else take it from the keyboard for good.
        tabIndex={0}
        controlsList={isFullScreen ? 'nofullscreen' : undefined}
        playsInline
        onLoadedMetadata={({ currentTarget: { videoWidth: width, videoHeight: height } }) => {
          if (width) onSize?.({ width, height });
        }}
        onTimeUpdate={({ currentTarget }) => onTime?.(currentTarget.currentTime)}
        onPlay={() => onPlayingChange?.(true)}
        onPause={() => onPlayingChange?.(false)}
        onEnded={onEnd}
        onError={onError}
        style={style}
      />
    </>
  );
}

const style = { width: '100%', height: '100%', minHeight: 0, objectFit: 'contain', backgroundColor: 'black' } as const;
/** Chromium only greys the button out. */
const buttonless = 'video[controlslist]::-webkit-media-controls-fullscreen-button { display: none }';
