export type LottieProps = {
  /** The animation as JSON text. */
  json: string;
  size: number;
  isLooping?: boolean;
  onEnd?: () => void;
};
