import { useWindowDimensions } from 'react-native';

/** How many square pictures stand side by side in a grid. */
export const useTilesInRow = () => Math.max(3, Math.floor(useWindowDimensions().width / 160));
