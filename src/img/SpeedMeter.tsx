import { Circle, Path } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { Drawing } from './Drawing';

const looks = {
  low: { color: COLOR.LUMARIS_RED, turn: -60 },
  moderate: { color: COLOR.LUMARIS_THIRD, turn: 0 },
  high: { color: COLOR.SUCCESS, turn: 60 },
};

/** A dial whose needle tells how fast something is. */
export function SpeedMeter({ speed, size = 120 }: { speed: keyof typeof looks; size?: number }) {
  const { color, turn } = looks[speed];
  return (
    <Drawing space={[160, 100]} height={size}>
      <Path
        d="M16 84A64 64 0 0 1 144 84"
        fill="none"
        stroke={COLOR.SYSTEM_LIGHT_GRAY}
        strokeWidth={18}
        strokeLinecap="round"
      />
      <Path
        d={
          {
            low: 'M16 84A64 64 0 0 1 40 34.1',
            moderate: 'M16 84A64 64 0 0 1 112 28.6',
            high: 'M16 84A64 64 0 0 1 144 84',
          }[speed]
        }
        fill="none"
        stroke={color}
        strokeWidth={18}
        strokeLinecap="round"
      />
      <Path
        d="M76 84L80 36L84 84Z"
        fill={COLOR.BLACK}
        stroke={COLOR.BLACK}
        strokeWidth={3}
        strokeLinejoin="round"
        transform={`rotate(${turn} 80 84)`}
      />
      <Circle cx={80} cy={84} r={9} fill={COLOR.BLACK} />
    </Drawing>
  );
}
