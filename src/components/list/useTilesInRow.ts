import { useWindowDimensions } from 'react-native';

/** How many square pictures stand side by side in a grid, which may be held narrower than the window. */
export const useTilesInRow = (widest = Infinity) =>
  Math.max(3, Math.floor(Math.min(useWindowDimensions().width, widest) / 160));
