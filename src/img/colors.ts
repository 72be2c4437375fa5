/** Tones of the drawings that the app's own palette lacks. */
export const DEEP_RED = '#8A1A21';
export const ROSE = '#FBE9E9';
export const INK = '#4A4A52';
