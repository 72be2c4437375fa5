export type VideoPlayerProps = {
  uri: string;
  /** The address of a picture that is shown until the video starts. */
  poster?: string;
  startsAtOnce?: boolean;
  /** It has all of the screen already, so there is no button for that. */
  isFullScreen?: boolean;
  /** Tells the video's shape once it is known. */
  onSize?: (size: { width: number; height: number }) => void;
  /** Tells again and again how many seconds have been played. */
  onTime?: (seconds: number) => void;
  onPlayingChange?: (isPlaying: boolean) => void;
  onEnd?: () => void;
  onError?: () => void;
};
