import { Path } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { Drawing } from './Drawing';

/** The sign that the first icon set lacks; the larger set is too heavy for the login. */
export const GoogleMark = () => (
  <Drawing space={[24, 24]} height={26}>
    <Path d="M17.7 6.3A8 8 0 1 0 20 12H12.4" fill="none" stroke={COLOR.WHITE} strokeWidth={3.2} />
  </Drawing>
);
