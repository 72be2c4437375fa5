import { Circle, Path } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { alertSigns } from './alertAnimation';
import { Drawing } from './Drawing';

type AlertSignProps = { mode: keyof typeof alertSigns; size?: number };

/** What the animation of the same mode ends with, for where nothing may move. */
export function AlertSign({ mode, size = 56 }: AlertSignProps) {
  const { color, strokes } = alertSigns[mode];
  return (
    <Drawing space={[100, 100]} height={size}>
      <Circle cx={50} cy={50} r={46} fill={color} />
      <Path
        d={strokes.map(points => `M${points.join('L')}`).join('')}
        fill="none"
        stroke={COLOR.WHITE}
        strokeWidth={8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Drawing>
  );
}
