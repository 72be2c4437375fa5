import type { TextStyle } from 'react-native';

/** The typeface of every text: the system's own, but on iPhones. */
export const font: TextStyle = {};
