import type * as native from 'react-native-svg';

// The browser draws these itself. The library for the rest is large, and the first screen does without.
export const Svg = 'svg' as unknown as typeof native.Svg;
export const G = 'g' as unknown as typeof native.G;
export const Path = 'path' as unknown as typeof native.Path;
