import type { ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

/** Draws over everything, also over open windows. An iPhone would refuse a window of its own while another one leaves. */
export const Topmost = ({ children }: { children: ReactNode }) => <FullWindowOverlay>{children}</FullWindowOverlay>;
