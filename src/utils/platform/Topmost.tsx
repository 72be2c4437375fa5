import type { ReactNode } from 'react';
import { Window } from './Window';

/** Draws over everything, also over open windows. Nothing but its content closes it. */
export const Topmost = ({ children }: { children: ReactNode }) => <Window transparent>{children}</Window>;
