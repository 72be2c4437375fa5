import type { ReactNode } from 'react';

export type OverlayProps = {
  isVisible: boolean;
  /** What browsers read out when it opens. */
  label?: string;
  /** It lies over open windows too, not only over the screen it stands in. */
  isTopmost?: boolean;
  children: ReactNode;
};
