export type BackdropProps = {
  label: string;
  /** Without it a press does nothing. */
  onPress?: () => void;
};
