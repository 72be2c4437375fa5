/** Browsers don't tell whether somebody has the screen read out. */
export const useScreenReader = () => false;
