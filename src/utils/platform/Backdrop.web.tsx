import type { BackdropProps } from './backdropTypes';

/** What lies behind a window, which gives the focus to the first thing that takes it. Nobody would see it here. */
export const Backdrop = ({ label, onPress }: BackdropProps) => (
  <div
    role="button"
    aria-label={label}
    aria-hidden={!onPress}
    style={{ position: 'absolute', inset: 0 }}
    onClick={event => {
      event.stopPropagation();
      onPress?.();
    }}
  />
);
