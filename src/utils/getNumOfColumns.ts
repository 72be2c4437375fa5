import { isTablet } from './platform/device';

/** How many columns a grid of people or pictures has. */
export const getNumOfColumns = () => (isTablet() ? 3 : 2);
