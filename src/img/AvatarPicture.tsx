import { Circle, Path, Rect } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { INK, ROSE } from './colors';
import { Drawing } from './Drawing';

type AvatarPictureProps = { of?: 'person' | 'school'; size?: number; color?: string };

const colors = { person: '#A99FA2', school: COLOR.COBALT_BLUE };

/** Stands in for the photo of somebody, or of a school, that has none. */
export function AvatarPicture({ of = 'person', size = 48, color = colors[of] }: AvatarPictureProps) {
  return (
    <Drawing space={[48, 48]} height={size} isRound>
      <Rect width={48} height={48} fill={of === 'person' ? '#E9E5E6' : ROSE} />
      {of === 'person' ? (
        <>
          <Circle cx={24} cy={19} r={8.5} fill={color} />
          <Path d="M7 50C7 37 14 31 24 31S41 37 41 50Z" fill={color} />
        </>
      ) : (
        <School color={color} />
      )}
    </Drawing>
  );
}

/** A house with two wings, a clock and a flag. */
const School = ({ color }: { color: string }) => (
  <>
    <Path d="M24 12V4.5" stroke={INK} strokeLinecap="round" />
    <Path d="M24 4.5H30.5L28.7 6.5L30.5 8.5H24Z" fill={COLOR.LUMARIS_RED} />
    <Path d="M7 24.5H41V39H7Z" fill={color} />
    <Path d="M16.5 18L24 11.5L31.5 18V39H16.5Z" fill={color} />
    <Path
      d="M5 25L8.5 20.5H16.5V25Z M43 25L39.5 20.5H31.5V25Z M14 19.5L24 10.5L34 19.5L32.5 21L24 13.4L15.5 21Z"
      fill={INK}
    />
    <Circle cx={24} cy={21.5} r={3.2} fill={COLOR.WHITE} />
    <Path d="M24 19.8V21.5L25.2 22.4" fill="none" stroke={INK} strokeWidth={0.7} strokeLinecap="round" />
    <Path
      d="M9 28H11.8V32.5H9Z M13 28H15.8V32.5H13Z M32.2 28H35V32.5H32.2Z M36.2 28H39V32.5H36.2Z"
      fill={COLOR.WHITE}
    />
    <Path d="M21 39V31.5A3 3 0 0 1 27 31.5V39Z" fill={COLOR.WHITE} />
    <Path d="M0 39H48V48H0Z" fill="#E5C9CA" />
  </>
);
