export type VideoPlayerProps = {
  uri: string;
  /** The address of a picture that is shown until the video starts. */
  poster?: string;
  startsAtOnce?: boolean;
  onPlayingChange?: (isPlaying: boolean) => void;
  onEnd?: () => void;
  onError?: () => void;
};
