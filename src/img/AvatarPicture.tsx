import { Circle, Path, Rect } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { Drawing } from './Drawing';

type AvatarPictureProps = { of?: 'person' | 'school'; size?: number; color?: string };

const colors = { person: '#A99FA2', school: COLOR.COBALT_BLUE };

/** Stands in for the photo of somebody, or of a school, that has none. */
export function AvatarPicture({ of = 'person', size = 48, color = colors[of] }: AvatarPictureProps) {
  return (
    <Drawing space={[48, 48]} height={size} isRound>
      <Rect width={48} height={48} fill={of === 'person' ? '#E9E5E6' : color} />
      {of === 'person' ? (
        <>
          <Circle cx={24} cy={19} r={8.5} fill={color} />
          <Path d="M7 50C7 37 14 31 24 31S41 37 41 50Z" fill={color} />
        </>
      ) : (
        <>
          <Path d="M24 9V15" stroke={COLOR.WHITE} strokeWidth={1.5} />
          <Path
            d="M24 9H31L29 11L31 13H24Z M24 14L33 20V36H15V20Z M8 24H13.5V36H8Z M34.5 24H40V36H34.5Z"
            fill={COLOR.WHITE}
          />
          <Path d="M21.5 36V30.5A2.5 2.5 0 0 1 26.5 30.5V36Z" fill={color} />
          <Circle cx={24} cy={22} r={2.5} fill={color} />
        </>
      )}
    </Drawing>
  );
}
