import type { ReactNode } from 'react';
import { Loop } from '@/utils/platform/Loop';

/** When a movement that starts fast and slows down has done each fifth of its way. */
const fifths = [0, 0.2, 0.4, 0.6, 0.8, 1].map(done => 1 - Math.sqrt(1 - done));

/** Its content shakes and swings like a bell, again and again, while something waits behind it. */
export const Ringing = ({ children }: { children: ReactNode }) => (
  <Loop milliseconds={1500} stops={fifths} x={[0, -2, 2, -2, 2, 0]} degrees={[0, 15, -10, 5, -5, 0]}>
    {children}
  </Loop>
);
