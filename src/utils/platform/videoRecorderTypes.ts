import type { Ref } from 'react';

export type VideoRecorderHandle = {
  /** Records until `stop`, or until the camera ends by itself. Gives the address of the film. */
  record: () => Promise<string>;
  stop: () => void;
};

export type VideoRecorderProps = {
  ref?: Ref<VideoRecorderHandle>;
  onReady: () => void;
  /** How many seconds have been recorded so far. */
  onTime: (seconds: number) => void;
  /** The camera can't be opened. */
  onError: () => void;
};
