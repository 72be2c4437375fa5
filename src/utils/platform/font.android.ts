import type { TextStyle } from 'react-native';

/** Named, the system's typeface is used for measuring and for drawing alike. Else phones with a font of their own cut texts off. */
export const font: TextStyle = { fontFamily: 'sans-serif' };
