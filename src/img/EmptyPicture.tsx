import { Path } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { Drawing } from './Drawing';

/** A stave with a rest: nothing here yet. */
export function EmptyPicture({ size = 72 }: { size?: number }) {
  return (
    <Drawing space={[160, 72]} height={size}>
      <Path
        d="M8 16H152M8 26H152M8 36H152M8 46H152M8 56H152"
        stroke={COLOR.SYSTEM_LIGHT_MID_GRAY}
        strokeWidth={1.5}
        strokeLinecap="round"
      />
      <Path
        d="M75.5 17L85.5 30C80.5 35.5 80.5 39 86 46C79.5 43.5 75.5 47.5 82.5 56C73.5 51.5 71.5 44 79.5 42.5L73.5 35C78.5 29.5 79 25 74.5 18.5C73.8 17.3 74.7 16 75.5 17Z"
        fill={COLOR.SYSTEM_GRAY}
        stroke={COLOR.SYSTEM_GRAY}
        strokeLinejoin="round"
      />
    </Drawing>
  );
}
