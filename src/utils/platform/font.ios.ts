import type { TextStyle } from 'react-native';

export const font: TextStyle = { fontFamily: 'Futura' };
