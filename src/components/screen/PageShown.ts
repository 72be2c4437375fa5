import { createContext } from 'react';

/** Whether the page of `Tabs` or of a `Carousel` that a component stands on is in view. Pages stay mounted; what costs much can rest meanwhile. */
export const PageShown = createContext(true);
