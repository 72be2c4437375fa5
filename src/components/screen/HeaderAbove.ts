import { createContext } from 'react';

/** Given by a `Screen` whose header is transparent: a page tells it whether its content lies beneath that. */
export const HeaderAbove = createContext<((isBeneath: boolean) => void) | undefined>(undefined);
