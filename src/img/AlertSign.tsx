import { Circle, Path } from 'react-native-svg';
import { COLOR } from '@/constants/theme';
import { Drawing } from './Drawing';

type Point = [number, number];

/** The colour and the strokes of each sign, in a square of 100. */
// prettier-ignore
const alertSigns = {
  success: { color: '#007D3E', strokes: [[[32, 52], [44.5, 64], [68, 38]]] },
  error: { color: '#C01B1B', strokes: [[[37, 37], [63, 63]], [[63, 37], [37, 63]]] },
  alert: { color: '#B45F00', strokes: [[[50, 27], [50, 56]], [[50, 71], [50, 71.1]]] },
} satisfies Record<string, { color: string; strokes: Point[][] }>;

type AlertSignProps = { mode: keyof typeof alertSigns; size?: number };

/** Whether something has worked, failed, or wants attention. */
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
